import type { Navigator } from '@/core/navigateTo';
import { DateUtils } from '@/core/base/DateUtils';
import { ModuleTypes } from '@/models/codes/moduleTypes';
import { Module } from '@/models/module/Module';
import type { ModuleJson } from '@/models/module/ModuleJson';
import { navigateToModuleDetailsView } from '@/models/module/ModuleNavigation';

import type { DayEntry } from './calendarDays';

/** A classroom's details are asked for anew: the calendar knows one of its batches only. */
export function openCalendarModule({ record, isUpcomingModule }: DayEntry, navigation: Navigator) {
  const { moduleName, moduleDescription, moduleDate } = record;
  const moduleData = new Module(record as ModuleJson);
  moduleData.name = moduleName ?? '';
  moduleData.description = moduleDescription ?? '';
  moduleData.moduleDueDate = moduleDate ? DateUtils.convertUTCToCurrentTimeZone(moduleDate) : undefined;
  if (isUpcomingModule) moduleData.batchInfo = undefined;
  else moduleData.isEnrolledInSkill = moduleData.isEnrolledAlready = true;

  navigateToModuleDetailsView({
    moduleData,
    navigationProps: navigation,
    mustLoad: record.moduleType === ModuleTypes.CLASSROOM,
  });
}
