import { recordProgress } from '../../records/usages';
import { checkedBody, is } from '../../server/checkedBody';
import { decrypted } from '../../server/decrypted';
import { refuse } from '../../server/failures';
import { routeGroup } from '../../server/routeGroup';
import { ownActivity } from './openActivity';

export const usageSaves = routeGroup();

const isObject = (value: unknown): value is object => typeof value === 'object' && value !== null;

usageSaves.post('/api/activity/updateAnalytics', async (c) => {
  const { records, user } = c.var;
  // Despite its name, the header holds only the Base64 of whether the activity is completed.
  const flag =
    ['true', 'false'].find((word) => btoa(word) === c.req.header('authToken')) ??
    refuse(400, 'The header authToken is missing or wrong.');
  const { analyticsId, metaData, analyticsMeta, trackingMetadata } = await checkedBody(c, {
    analyticsId: is.number,
    metaData: is.text,
    isAccessedOnline: is.flag,
    closingActivity: is.flag,
    isXAPI: is.flag,
    lrsConfig: isObject,
    analyticsMeta: is.filled,
    trackingMetadata: is.text,
  });
  if (decrypted(analyticsMeta)?.replace(/\+\d+$/, '+') !== `${flag}+`)
    refuse(400, "analyticsMeta doesn't agree with authToken.");
  if (decrypted(trackingMetadata) !== metaData) refuse(400, "trackingMetadata doesn't agree with metaData.");

  const usage =
    records.usages.find((entry) => entry.analyticsId === analyticsId && entry.userId === user.userId) ??
    refuse(400, 'This analyticsId was not given to you.');
  recordProgress(records, user, ownActivity(c, usage.activityId), flag === 'true');
  if (metaData) {
    const { visits = [], isVisitSaved } = usage;
    usage.visits = [...(isVisitSaved ? visits.slice(0, -1) : visits), metaData];
    usage.isVisitSaved = true;
  }
  return c.json({ analyticsId, isCompleted: usage.isCompleted });
});
