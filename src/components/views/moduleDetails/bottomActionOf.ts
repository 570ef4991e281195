import { EnrollmentStatus } from '@/models/codes/enrolmentTypes';
import type { Module } from '@/models/module/Module';
import type { EnrollStatus } from '@/models/module/ModuleDetailsViewContext';

export interface Situation {
  module: Module;
  enrollStatus: EnrollStatus;
  userId: number | undefined;
  isManager: boolean;
  isOlderVersion: boolean;
  /** The batches of a classroom module are being offered. */
  openBatch: boolean;
  /** Opened while a skill is looked at or added. */
  isReadOnly: boolean;
}

export interface EnrolmentRow {
  kind: 'enrolment';
  /** None while an enrolment runs. */
  press?: 'open' | 'chooseBatch' | 'enrol';
  warnsOfFee: boolean;
  /** A manager's other half of the row. It stays empty on an older version. */
  otherHalf?: 'reportees' | 'empty';
}

export type BottomAction = { kind: 'nothing' | 'author' | 'expired' | 'reportees' } | EnrolmentRow;

/** What stands at the foot of a module's details. */
export function bottomActionOf(situation: Situation): BottomAction {
  const { module, enrollStatus, isOlderVersion } = situation;
  const isFresh = enrollStatus === EnrollmentStatus.NOT_ENROLLED;
  const isEnrolled = enrollStatus === EnrollmentStatus.COMPLETED;
  const enrolsOthers = module.isSelfPaced() && situation.isManager;

  if (situation.isReadOnly) return { kind: 'nothing' };
  if (module.authorUserId === situation.userId) return { kind: 'author' };
  if (enrolsOthers && isEnrolled) return { kind: isOlderVersion ? 'nothing' : 'reportees' };
  if (module.isModuleExpired()) return { kind: 'expired' };
  if (module.isClassRoomModule() && (situation.openBatch || !isFresh)) return { kind: 'nothing' };
  // A training at work is assigned, and has no screen of its own.
  if (module.isOjtModule()) return { kind: 'nothing' };

  const row: EnrolmentRow = { kind: 'enrolment', warnsOfFee: isFresh && module.isCertificateTrack };
  if (isEnrolled) row.press = 'open';
  if (isFresh) row.press = module.isClassRoomModule() ? 'chooseBatch' : 'enrol';
  if (enrolsOthers) row.otherHalf = isOlderVersion ? 'empty' : 'reportees';
  return row;
}
