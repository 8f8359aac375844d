/** Where the backend answers. In the browser it is the app's own origin. A build for the phone names it. */
export const apiBaseAddress = import.meta.env.VITE_API_BASE_ADDRESS ?? '';
