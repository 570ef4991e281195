import { AppConfig } from '@/core/AppConfig';
import { OfflineStore } from '@/core/OfflineStore';

/**
 * The usage texts that an activity's details lack, oldest first: what the server has yet to get and, without a
 * network, what it got since it gave the stored details. Without them, whoever opens an activity twice would begin
 * anew, and never complete what they have seen in two visits.
 */
export async function usageOnDevice(activityId: number) {
  const userName = AppConfig.getAppUser()?.userName ?? '';
  const saves = await OfflineStore.retrieveAnalyticsData(userName, activityId);
  const queued = saves.map(({ metaData }) => String(metaData ?? ''));
  if (!AppConfig.getOnlineStatus())
    return [...(await OfflineStore.retrieveSentVisits(userName, activityId)), ...queued];
  void OfflineStore.removeSentVisits(userName, activityId);
  return queued;
}
