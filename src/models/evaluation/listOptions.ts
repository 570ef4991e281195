import { texts } from '@/language/texts';
import { MY_SKILL_LEARNING_KEYS, SURVEY_SORT_KEYS } from '@/models/codes/sortKeys';

export function evaluationStatusDropDownOptions() {
  const { common } = texts();
  return [
    { id: 0, label: common.pending },
    { id: 1, label: common.completedText },
  ];
}

/** For a list of surveys. */
export function sortOptions(isPending: boolean) {
  const { A_TO_Z, Z_TO_A, DUE_DATE, COMPLETION_DATE } = SURVEY_SORT_KEYS;
  return [A_TO_Z, Z_TO_A, isPending ? DUE_DATE : COMPLETION_DATE].map((key) => ({
    key,
    display: texts().filter[key],
  }));
}

export function sortOptionsKeysAlphabetOrder() {
  const { skillNameAtoZ, skillNameZtoA } = texts().mySkills;
  return [
    { key: MY_SKILL_LEARNING_KEYS.A_TO_Z, display: skillNameAtoZ },
    { key: MY_SKILL_LEARNING_KEYS.Z_TO_A, display: skillNameZtoA },
  ];
}

export function sortOptionsMySkillLearning() {
  const byDate = [
    MY_SKILL_LEARNING_KEYS.ENROLLMENT_DATE_ASCENDING,
    MY_SKILL_LEARNING_KEYS.ENROLLMENT_DATE_DESCENDING,
    MY_SKILL_LEARNING_KEYS.DUE_DATE_DESCENDING,
    MY_SKILL_LEARNING_KEYS.DUE_DATE_ASCENDING,
  ];
  return [
    ...sortOptionsKeysAlphabetOrder(),
    ...byDate.map((key) => ({ key, display: texts().mySkills[key] })),
  ];
}
