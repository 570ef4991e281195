import type { ActivityPlayerProps } from '@/components/views/activities/ActivityPlayerProps';
import { ActivityMappingTypes } from '@/models/codes/activityMappingTypes';
import { LiveSessionManager } from '@/models/live/LiveSessionManager';

/** The trainer who launched an activity in a live class sees who has submitted it. */
export function tellLiveSession({ route }: ActivityPlayerProps, activityId: number) {
  const { mappingType, liveSessionId } = route.params?.selectedModule ?? {};
  if (mappingType === ActivityMappingTypes.LIVE && liveSessionId !== undefined)
    LiveSessionManager.sendActivitySubmissionMessageFromLearner({ activityId, liveSessionId });
}
