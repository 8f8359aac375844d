/** By the points of the last answer, and the last one for all that are worth more. */
export const streakSounds = ['streak0', 'streak1', 'streak2', 'streak3', 'streak4', 'streak5'] as const;

export const roundSounds = [...streakSounds, 'timeWarn', 'timeUp'] as const;
