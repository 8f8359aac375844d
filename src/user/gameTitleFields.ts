/**
 * Names the game title fields that an operation using this fragment receives.
 */
export const GameTitleFields = `
  fragment GameTitleFields on GameTitle {
    id
    name
    assetName
    preference
    androidPkg
    portrait
  }
`;
