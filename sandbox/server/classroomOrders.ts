import type { Batch, BatchMeta } from '../records/batches';
import { batchesToClose, classroomBatches, classroomModules } from '../records/catalogue/classroomModules';
import { inDays, inHours } from '../records/dates';
import { EnrolledBy, type Seat } from '../records/enrolments';
import { States } from '../records/modules';
import { SettingIds } from '../records/settings';
import { UserIds, userNamed } from '../records/users';
import type { SandboxState } from './routeGroup';

/** Of sixty people by name: those who are left stand on the third page. */
const ATTENDED = 54;

type Changes = Partial<Omit<Batch, 'meta'>> & { meta?: Partial<BatchMeta> };

/** What happens around a classroom. Those that change a setting are given before the sign-in. */
export function makeClassroomOrders(
  state: SandboxState,
  changeSetting: (settingId: number, changes: unknown) => void,
) {
  function batchNumbered(id: number) {
    const batch = state.records.batches.find(({ batchId }) => batchId === id);
    if (!batch) throw new Error(`The sandbox has no batch ${id}.`);
    return batch;
  }

  /** Its `meta` is merged. */
  function changeBatch(batchId: number, { meta, ...changes }: Changes) {
    const batch = batchNumbered(batchId);
    Object.assign(batch, changes, { meta: { ...batch.meta, ...meta } });
  }

  return {
    changeBatch,
    /** Modules 171 to 173. Asha has a seat in the batch that began an hour ago, and the partner's course. */
    addClassrooms() {
      const { modules, activities, batches, enrolments } = state.records;
      if (modules.some(({ moduleId }) => moduleId === 171)) return;
      for (const entry of classroomModules()) {
        modules.push(entry.module);
        activities.push(...entry.activities);
      }
      batches.push(...classroomBatches());
      const place = {
        userId: UserIds.asha,
        enrollmentType: EnrolledBy.SELF,
        enrolledOn: inDays(-6),
        isMandatory: false,
        completionPercentage: 0,
      };
      enrolments.push(
        { ...place, moduleId: 172, batchId: 1721, isUnlogged: true },
        { ...place, moduleId: 173 },
      );
    },

    /** Three for Tara: one with 60 people, one that needs a photo, and a strict one that ends today. */
    addBatchesToClose() {
      const { batches, enrolments, users } = state.records;
      if (batches.some(({ batchId }) => batchId === 1059)) return;
      batches.push(...batchesToClose());
      const colleagues = users
        .filter(({ role }) => role === 'colleague')
        .sort((a, b) => a.firstName.localeCompare(b.firstName, 'en'));
      colleagues.forEach(({ userId }, index) =>
        enrolments.push({
          userId,
          moduleId: 105,
          batchId: 1059,
          enrollmentType: EnrolledBy.PUSH,
          enrolledOn: inDays(-20),
          isMandatory: true,
          completionPercentage: 0,
          isAttended: index < ATTENDED,
        }),
      );
    },

    /** All its times move, so that its first session begins in so many hours: -1 began an hour ago. */
    moveBatch(batchId: number, hoursFromNow: number) {
      const batch = batchNumbered(batchId);
      const { batchStartDate = inDays(0), batchEndDate = inDays(0), sessions } = batch;
      const shift = Date.parse(inHours(hoursFromNow)) - Date.parse(batchStartDate);
      const moved = (date: string) => new Date(Date.parse(date) + shift).toISOString();
      Object.assign(batch, {
        batchStartDate: moved(batchStartDate),
        batchEndDate: moved(batchEndDate),
        sessions: sessions.map((session) => ({
          ...session,
          sessionStartDate: moved(session.sessionStartDate),
          sessionEndDate: moved(session.sessionEndDate),
        })),
      });
    },
    completeBatch: (batchId: number) => changeBatch(batchId, { batchStatus: States.COMPLETED }),

    /** Whoever has a seat in the module keeps it, and gets this one as a further one. */
    giveSeat(batchId: number, { userName = 'asha', ...changes }: Partial<Seat> & { userName?: string } = {}) {
      const { moduleId } = batchNumbered(batchId);
      const { userId } = userNamed(state.records.users, userName);
      const seat = { batchId, enrollmentType: EnrolledBy.SELF, ...changes };
      const present = state.records.enrolments.find(
        (each) => each.userId === userId && each.moduleId === moduleId,
      );
      if (present) present.furtherSeats = [...(present.furtherSeats ?? []), seat];
      else
        state.records.enrolments.push({
          userId,
          moduleId,
          enrolledOn: inDays(-1),
          isMandatory: false,
          completionPercentage: 0,
          ...seat,
        });
    },

    /** Managers must approve a batch that costs this much or more: 17109 costs 250. */
    requireBatchApproval: (minThreshold = 100) =>
      changeSetting(SettingIds.MODULES_CONFIGURATION, {
        classroomModuleConfig: {
          approvalRules: [{ minThreshold, maxThreshold: 10_000, approvalManagerTypes: [1] }],
        },
      }),
  };
}
