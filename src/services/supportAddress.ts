/** Who helps players by mail. */
export const SUPPORT_ADDRESS = import.meta.env.VITE_SUPPORT_ADDRESS ?? 'support@tarvelin.example';
