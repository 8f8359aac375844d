import { stateProvider } from '../../container/providers.ts';

/** The digits in the number field. They go with the screen, not with a session that is refused at once. */
export const typedNumberProvider = stateProvider('typedNumberProvider', () => '', { belongsTo: 'phone' });
