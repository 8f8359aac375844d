async function start() {
  // Older web views lack parts of the language that everything below is written in.
  if (!('Temporal' in globalThis)) await import('./value/olderWebViews.ts');

  const [{ open }, { platform }] = await Promise.all([
    import('./app/open.tsx'),
    __DEVICE__ ? import('./platform/device/platform.ts') : import('./platform/sandbox/platform.ts'),
  ]);
  await open(platform);

  if (!__DEVICE__) {
    requestAnimationFrame(() =>
      setTimeout(async () => {
        const { showPanel } = await import('./platform/sandbox/panel/showPanel.tsx');
        showPanel();
      }),
    );
  }
}

start();
