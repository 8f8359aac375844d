/** Where popovers and the like are put, so that they get the stage's lengths and stay inside it. */
export const stageElement = (): HTMLElement => document.getElementById('stage') ?? document.body;
