import { moment } from '@/core/base/dates';
import { Partners } from '@/core/tables/partners';

import type { ModuleMeta } from './ModuleJson';

/** Delivered by a course partner or an outside meeting service, not by our own platform. */
export const isOutsideProvider = ({ moduleCourseType: provider = 0 }: ModuleMeta) =>
  provider > 0 && provider !== Partners.TOVRIN && provider !== Partners.TOVRIN_LIVE_V2;

/** Also true before the session has begun. */
export const isWithinScheduledDuration = ({ scheduledDate, sessionDuration = 0 }: ModuleMeta) =>
  moment().diff(moment(scheduledDate), 'minutes') < sessionDuration;
