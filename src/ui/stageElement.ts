/** Where popovers and the like are put, so that they get the stage's lengths and stay inside it. */
export const stageElement = (): HTMLElement => document.getElementById('stage') ?? document.body;

/** The screen and not the stage, which an open keyboard makes lower. */
export function isHeldAcross(): boolean {
  const { offsetWidth, offsetHeight } = stageElement().parentElement!;
  return offsetWidth > offsetHeight;
}
