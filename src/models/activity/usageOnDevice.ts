import { AppConfig } from '@/core/AppConfig';
import { parseObject } from '@/core/base/json';
import { OfflineStore } from '@/core/OfflineStore';

/**
 * The usage texts that an activity's details lack, oldest first: what the server has yet to get and, without a
 * network, what it got since it gave the stored details. Without them, whoever opens an activity twice would begin
 * anew, and never complete what they have seen in two visits.
 */
export async function usageOnDevice(activityId: number) {
  const user = AppConfig.getAppUser();
  if (!user) return [];
  const work = await OfflineStore.workWaitingFor(user, activityId);
  const waiting = work
    .filter((each) => 'activityType' in each)
    .map(({ dataToSave }) => parseObject<{ metaData?: string }>(dataToSave)?.metaData ?? '');
  if (!AppConfig.getOnlineStatus())
    return [...(await OfflineStore.retrieveSentVisits(user.userName, activityId)), ...waiting];
  void OfflineStore.removeSentVisits(user.userName, activityId);
  return waiting;
}
