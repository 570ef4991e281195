export const DifficultyLevels = { EASY: 1, MEDIUM: 2, DIFFICULT: 3 } as const;

export const QuestionTypes = { MULTIPLECHOICE: 1 } as const;
