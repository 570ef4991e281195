import { emptyFn } from '@/core/base/emptyFn';

import type { ActivityPlayerProps } from './ActivityPlayerProps';
import type { RevampActivityViewParams } from './RevampActivityViewParams';
import { ActivityUtils } from './ActivityUtils';

/** All that a player is given but the screen's own `navigation` and `route`, and the ways out. */
export function playerPropsOf(params: Partial<RevampActivityViewParams>) {
  const { activity } = params;
  return {
    activityId: activity?.activityId ?? 0,
    activityName: activity?.name ?? '',
    activityType: activity?.activityType ?? 0,
    metaInformation: activity?.metaInformation ?? '',
    activityVolume: params.activityVolume,
    isListedAsCompleted: activity?.isConsumed ?? true,
    moduleId: params.moduleId,
    isHostedModule: params.isHostedModule ?? false,
    isGoOneModule: params.isGoOneModule ?? false,

    canAccessNextActivityWithRespectToRigidFlow: params.canAccessNextActivityWithRespectToRigidFlow ?? false,
    canShowFooterNavigation: params.canShowFooterNavigation ?? false,
    currentActivityIndex: params.currentActivityIndex ?? 0,
    totalNoOfActivities: params.totalNoOfActivities ?? 0,
    isNextActivityMandatory: params.isNextActivityMandatory ?? false,
    isThisTheLastActivityToComplete: params.isThisTheLastActivityToComplete ?? false,

    activityVariantsInfo: params.activityVariantsInfo ?? null,
    contentLanguageOfPreferredActivityOfAVariant:
      activity?.mappingMetadata?.contentLanguage || ActivityUtils.getDefaultLanguage(),
    hasUserAccessedAnyVariantOfActivity: params.hasUserAccessedAnyVariantOfActivity ?? false,
    displayedActivityId: params.displayedActivityId ?? activity?.activityId ?? 0,

    onAnyActivityOpened: params.onAnyActivityOpened ?? emptyFn,
    onUpdateActivityConsumed: params.onUpdateActivityConsumed ?? emptyFn,
    onChangeLanguage: params.onChangeLanguage ?? emptyFn,
    onResetQuiz: params.onResetQuiz ?? emptyFn,
  } satisfies Partial<ActivityPlayerProps>;
}
