import { stateProvider } from '../container/providers.ts';

/** The digits in the number field. They go with the screen, and with whoever typed them. */
export const typedNumberProvider = stateProvider('typedNumberProvider', () => '');
