/** The sound of an answer by its points. Answers worth more have the last one. */
export const streakSounds = ['streak0', 'streak1', 'streak2', 'streak3', 'streak4', 'streak5'] as const;

export const roundSounds = ['buttonTap', ...streakSounds, 'timeWarn', 'timeUp'] as const;
