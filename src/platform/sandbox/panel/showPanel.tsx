const WIDE = '(min-width: 900px) and (min-height: 500px)';

/** Puts the panel beside the phone, once there is room for both. In a narrow window only the app shows. */
export function showPanel(): void {
  const wide = matchMedia(WIDE);
  const look = async () => {
    const place = document.getElementById('device-panel');
    if (!place || !wide.matches) return;
    wide.removeEventListener('change', look);
    const [{ createRoot }, { DevicePanel }] = await Promise.all([
      import('react-dom/client'),
      import('./DevicePanel.tsx'),
    ]);
    createRoot(place).render(<DevicePanel />);
  };
  wide.addEventListener('change', look);
  look();
}
