import { emptyLists } from './sheets/emptyLists';
import { evaluations } from './sheets/evaluations';
import { journeys } from './sheets/journeys';
import { notices } from './sheets/notices';
import { quizService } from './sheets/quizService';
import { results } from './sheets/results';
import { rewards } from './sheets/rewards';
import { shell } from './sheets/shell';
import { skills } from './sheets/skills';

export const contactSheets = {
  results,
  quizService,
  journeys,
  rewards,
  emptyLists,
  notices,
  skills,
  evaluations,
  shell,
};

export type SheetName = keyof typeof contactSheets;
