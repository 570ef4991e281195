import { type DateInput, moment } from '@/core/base/dates';
import { stringTemplateParser } from '@/language/templates';
import { texts } from '@/language/texts';
import type { LearnerModule } from '@/models/module/LearnerModule';
import { AppImages } from '@/theme/AppImages';

import { dayAndTimeText, dayText } from './cardDates';
import type { CardStatus } from './CardStatus';

/** "Tomorrow" ends with the month: the first of the next one is "in a day". */
export function getDueDateStatusDisplay(dueDate: DateInput) {
  const { dueDateText, dueTodayText, dueTomorrowText } = texts().module;
  const [due, now] = [moment(dueDate), moment()];
  const near = due.isSame(now, 'month') && [dueTodayText, dueTomorrowText][due.date() - now.date()];
  return stringTemplateParser(near || dueDateText, {
    date: near ? due.format('LT') : due.fromNow(),
  });
}

/** The status of a self-paced module. */
export function getModuleCompletionDetails(module: LearnerModule): CardStatus {
  const { common, module: words } = texts();
  if (module.completionPercentage === 100)
    return {
      symbol: AppImages.completed,
      label: common.completedText,
      date: dayAndTimeText(module.completedOn),
    };

  const progress = module.startedOn
    ? { symbol: AppImages.inProgress, label: common.inProgressText }
    : { symbol: AppImages.notStarted, label: words.notStartedText };
  if (!module.moduleDueDate) return progress;

  const due = moment(module.moduleDueDate);
  if (module.getMetaInformation().isDueLockNeeded === true && moment().diff(due, 'days') >= 1)
    return {
      ...progress,
      label: common.dueText,
      date: due.fromNow(),
      note: common.lockedText,
      isUrgent: true,
    };

  const isUrgent = due.isSameOrBefore(moment(), 'day');
  return { ...progress, date: dayText(due), note: getDueDateStatusDisplay(due), isUrgent };
}
