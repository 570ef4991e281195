import { parseObject } from '@/core/base/json';
import type { Activity } from '@/models/activity/Activity';
import { ActivityMappingTypes } from '@/models/codes/activityMappingTypes';
import type { GroupedActivities } from '@/models/module/activityVariants';
import type { Module } from '@/models/module/Module';

const { PRE_MODULE, TRAINING_MATERIAL, POST_MODULE } = ActivityMappingTypes;
const SECTIONS: number[] = [PRE_MODULE, TRAINING_MATERIAL, POST_MODULE];

/** An activity as it is shown, with all its language versions. */
interface ActivityGroup {
  activity: Activity;
  variants: Activity[];
}

export interface ActivityRow {
  activity: Activity;
  /** The mapping type whose title it stands under. Only classroom modules have sections. */
  section?: number;
  /** Its place in the section, or else in the list. */
  index: number;
  isLast: boolean;
  isSelectable: boolean;
  status: 'completed' | 'inProgress' | 'notStarted';
  completionDate?: string | null;
  languageCount: number;
}

interface Access {
  allowActivitySelection: boolean;
  isEnrolled: boolean;
}

export const groupsOf = ({ activities, activitiesVariants }: GroupedActivities): ActivityGroup[] =>
  activities.map((activity, index) => ({ activity, variants: activitiesVariants[index] ?? [activity] }));

export function activityRows(module: Module, groups: ActivityGroup[], access: Access): ActivityRow[] {
  if (!module.isClassRoomModule())
    return groups.map(({ activity }, index) => ({
      ...progressOf([activity]),
      activity,
      index,
      isLast: index === groups.length - 1,
      isSelectable: access.allowActivitySelection,
    }));

  const hasPlace = access.isEnrolled && hasOrdinaryBatch(module);
  return SECTIONS.flatMap((section) =>
    groups
      .filter(({ activity }) => sectionOf(activity) === section)
      .map(({ activity, variants }, index, all) => ({
        ...progressOf(variants),
        activity,
        section,
        index,
        isLast: index === all.length - 1,
        isSelectable: access.allowActivitySelection || (hasPlace && isAvailable(activity, module)),
      })),
  );
}

const sectionOf = ({ mappingType }: Activity) =>
  SECTIONS.includes(mappingType) ? mappingType : TRAINING_MATERIAL;

function progressOf(variants: Activity[]): Pick<ActivityRow, 'status' | 'completionDate' | 'languageCount'> {
  const languageCount = variants.length;
  const completed = variants.find((variant) => variant.isCompleted);
  if (completed) return { status: 'completed', completionDate: completed.completionDate, languageCount };
  return { status: variants.some((each) => each.isInProgress) ? 'inProgress' : 'notStarted', languageCount };
}

/** A nomination batch only holds learners until they are given a real one. */
const hasOrdinaryBatch = ({ batchInfo }: Module) =>
  !!batchInfo && parseObject(batchInfo.batchMetaData)?.isNominationBatch !== true;

function isAvailable({ mappingType }: Activity, module: Module) {
  if (mappingType === PRE_MODULE) return true;
  if (!module.isUserPresentInModule()) return false;
  return (
    mappingType === TRAINING_MATERIAL || (mappingType === POST_MODULE && module.isClassRoomModuleCompleted())
  );
}
