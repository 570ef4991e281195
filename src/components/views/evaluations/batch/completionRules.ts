import type { BatchToComplete } from '@/components/views/classroom/attendance/BatchApi';
import { ApplicationConfiguration } from '@/core/ApplicationConfiguration';
import { moment } from '@/core/base/dates';
import { parseObject } from '@/core/base/json';
import { GeoLocation } from '@/core/location/GeoLocation';
import type { Sent } from '@/models/module/ModuleJson';

/** What must be given before a batch can be closed. */
type CompletionConditions = Sent<{
  isPhotoProofRequired: boolean;
  /** Only at the batch's location, and on its last day. */
  isStrictAdherence: boolean;
  location: Sent<{ lat: number | string; lng: number | string }>;
}>;

/** Nothing where they can't be read: no condition may then count as met. */
export const conditionsOf = ({ batchMetaData }: BatchToComplete): CompletionConditions | undefined =>
  batchMetaData ? parseObject<CompletionConditions>(batchMetaData) : {};

/** Whether the trainer stands where the batch took place, on the day on which it ends. */
export async function isThereInTime({ batchEndDate }: BatchToComplete, { location }: CompletionConditions) {
  const position = await GeoLocation.getPosition().catch(() => undefined);
  if (!position || !location || !batchEndDate) return false;
  const { latitude, longitude } = position.coords;
  const km = GeoLocation.calculateDistanceBetweenTwoCoordinates(
    latitude,
    longitude,
    Number(location.lat),
    Number(location.lng),
  );
  return (
    km <= ApplicationConfiguration.classroomCompletionLocationRadius / 1000 &&
    moment(batchEndDate).isSame(moment(), 'day')
  );
}
