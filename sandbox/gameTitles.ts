/** The outside games that contests are played in. */
export const gameTitles = [
  {
    id: '2',
    name: 'bgmi',
    preference: 1,
    assetName: 'bgmi',
    androidPkg: 'com.bgmi.app',
    disabled: false,
    portrait: false,
  },
];

export const gameTitle = (id: string | null) => gameTitles.find((title) => title.id === id) ?? null;
