import type { LearnerModule } from './enrolments';

type Comparison = (a: LearnerModule, b: LearnerModule) => number;

/** Modules without the date come last, whichever way the others run. */
const byDate =
  (field: 'completionDueDate' | 'enrolledOn' | 'lastAccessedOn', direction: 1 | -1): Comparison =>
  ({ [field]: a }, { [field]: b }) =>
    a && b ? direction * a.localeCompare(b) : Number(!a) - Number(!b);

const byImportance: Comparison = (a, b) =>
  Number(b.isMandatory) - Number(a.isMandatory) || byDate('completionDueDate', 1)(a, b);

/** The orders in which a learner's modules can be asked for. */
export const moduleSorts = new Map<string, Comparison>([
  ['', byImportance],
  ['null', byImportance],
  ['dueDate', byDate('completionDueDate', 1)],
  ['dueDateDesc', byDate('completionDueDate', -1)],
  ['enrollmentDate', byDate('enrolledOn', 1)],
  ['enrollmentDateDesc', byDate('enrolledOn', -1)],
  ['recentlyAccessed', byDate('lastAccessedOn', -1)],
]);
