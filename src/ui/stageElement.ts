/** The parent of popovers and other layers, which need the stage's units of length. */
export const stageElement = (): HTMLElement => document.getElementById('stage') ?? document.body;

/** Compares the screen's sides, since an open keyboard makes the stage lower. */
export function isLandscape(): boolean {
  const { offsetWidth, offsetHeight } = stageElement().parentElement!;
  return offsetWidth > offsetHeight;
}
