const isTyping = () =>
  document.activeElement instanceof HTMLElement &&
  document.activeElement.matches('input, textarea, [contenteditable]');

/**
 * An open keyboard makes the window lower. Content may move out of its way but must not shrink, so lengths are computed
 * from the height without the keyboard.
 */
export function keepWindowHeight(): () => void {
  const { style } = document.documentElement;
  let width = 0;
  let height = 0;
  const look = () => {
    const isKeyboard = isTyping() && innerWidth === width && innerHeight < height;
    if (isKeyboard) return;
    width = innerWidth;
    height = innerHeight;
    style.setProperty('--window-height', `${height}px`);
  };
  look();
  addEventListener('resize', look);
  return () => removeEventListener('resize', look);
}
