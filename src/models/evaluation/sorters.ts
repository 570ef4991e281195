// Each of these sorts the list that it is given, and keeps the order of equals.
import { type DateInput, moment } from '@/core/base/dates';
import { MY_SKILL_LEARNING_KEYS as Keys, SURVEY_SORT_KEYS } from '@/models/codes/sortKeys';
import type { Sent } from '@/models/module/ModuleJson';

type Survey = Sent<{
  evaluationName: string;
  evaluationEndDate: string;
  completedOn: string;
  evaluationStatus: number;
}>;
type SkillItem = Sent<{
  name: string;
  isSkillPinned: boolean;
  publishDate: DateInput;
  moduleDueDate: DateInput;
}>;
type Text = string | null | undefined;

export function sortSurveys<Item extends Survey>(key: string, list: Item[], isPending?: boolean) {
  if (key === SURVEY_SORT_KEYS.A_TO_Z) return list.sort((a, b) => byText(a.evaluationName, b.evaluationName));
  if (key === SURVEY_SORT_KEYS.Z_TO_A) return list.sort((a, b) => byText(b.evaluationName, a.evaluationName));
  return isPending
    ? list.sort((a, b) => trueFirst(a.evaluationEndDate, b.evaluationEndDate))
    : list.sort((a, b) => byText(a.completedOn, b.completedOn));
}

/** Completed before pending, then the latest due date first. */
export function sortSurveyByDueDate(list: Survey[]) {
  list.sort(
    (a, b) =>
      (b.evaluationStatus ?? 0) - (a.evaluationStatus ?? 0) ||
      timeOf(b.evaluationEndDate) - timeOf(a.evaluationEndDate),
  );
}

/** Pinned skills stay on top. Nothing for a key other than the two by name. */
export function sortSkillListView<Item extends SkillItem>(key: string, list: Item[]) {
  if (key !== Keys.A_TO_Z && key !== Keys.Z_TO_A) return undefined;
  const direction = key === Keys.A_TO_Z ? 1 : -1;
  return list.sort(
    (a, b) => trueFirst(a.isSkillPinned, b.isSkillPinned) || direction * byCode(a.name ?? '', b.name ?? ''),
  );
}

/** Nothing for an unknown key. */
export function sortMySkillLearning<Item extends SkillItem>(key: string, list: Item[]) {
  switch (key) {
    case Keys.A_TO_Z:
      return list.sort((a, b) => byText(a.name, b.name));
    case Keys.Z_TO_A:
      return list.sort((a, b) => byText(b.name, a.name));
    case Keys.ENROLLMENT_DATE_ASCENDING:
      return sortByDate(list, 'publishDate', 1);
    case Keys.ENROLLMENT_DATE_DESCENDING:
      return sortByDate(list, 'publishDate', -1);
    case Keys.DUE_DATE_ASCENDING:
      return sortByDate(list, 'moduleDueDate', 1);
    case Keys.DUE_DATE_DESCENDING:
      return sortByDate(list, 'moduleDueDate', -1);
    default:
      return undefined;
  }
}

/** Undated items come last in both directions. */
function sortByDate<Item extends SkillItem>(
  list: Item[],
  field: 'publishDate' | 'moduleDueDate',
  direction: 1 | -1,
) {
  return list.sort((a, b) => {
    const [first, second] = [timeOf(a[field]), timeOf(b[field])];
    return trueFirst(first, second) || direction * (first - second);
  });
}

const trueFirst = (a: unknown, b: unknown) => Number(!!b) - Number(!!a);
const byText = (a: Text, b: Text) => (a ?? '').localeCompare(b ?? '');
const byCode = (a: string, b: string) => Number(a > b) - Number(a < b);
const timeOf = (date: DateInput) => (date && moment(date).valueOf()) || 0;
