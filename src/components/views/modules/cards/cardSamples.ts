import { moment } from '@/core/base/dates';
import { Partners } from '@/core/tables/partners';
import { LiveModuleAttendanceStatus as Attendance, ModuleStates } from '@/models/codes/moduleStates';
import { ModuleTypes } from '@/models/codes/moduleTypes';
import { LearnerModule, type LearnerModuleJson } from '@/models/module/LearnerModule';
import type { ModuleMeta } from '@/models/module/ModuleJson';

const { SELFPACED, LIVE, MOOC, CLASSROOM } = ModuleTypes;
const inDays = (days: number) => moment().add(days, 'days').hour(17).minute(0).toISOString();

/** A module of each kind in each of its states, for the gallery. */
export function cardSamples() {
  let moduleId = 0;
  const sample = (moduleType: number, name: string, json: LearnerModuleJson = {}, meta: ModuleMeta = {}) =>
    new LearnerModule({
      moduleId: ++moduleId,
      moduleType,
      name,
      description: '<p>Stay calm, <b>listen well</b> and agree on a next step when a customer is upset.</p>',
      skillName: 'Customer Service',
      state: ModuleStates.PUBLISHED,
      activityCount: 5,
      completedLearnersCount: 128,
      publishDate: inDays(-9),
      metaInformation: JSON.stringify({ surveyId: '', ...meta }),
      ...json,
    });
  const begun = (completionPercentage: number) => ({ completionPercentage, startedOn: inDays(-3) });
  const batch = (days: number, meta = {}) => ({
    batchInfo: {
      batchId: 1,
      batchStatus: days < 0 ? ModuleStates.COMPLETED : ModuleStates.PUBLISHED,
      batchStartDate: inDays(days),
      batchMetaData: JSON.stringify(meta),
    },
  });
  const held = (attendance: number) => ({
    ...batch(-6),
    participationLog: JSON.stringify({ batchId: 1, attendance }),
  });
  const draft = { state: ModuleStates.DRAFT };
  const attended = { liveModuleAttendanceStatus: Attendance.ATTENDED };

  return {
    selfPaced: [
      sample(SELFPACED, 'Due today', { ...begun(40), moduleDueDate: inDays(0), isMandatory: true }),
      sample(
        SELFPACED,
        'Arbeitssicherheitsunterweisungen für Führungskräfte im Außendienst und in der Zentrale',
        {
          ...begun(60),
          moduleDueDate: inDays(12),
          isMandatory: true,
          skillName: 'Gesundheit, Sicherheit und Umweltschutz am Arbeitsplatz',
        },
      ),
      sample(
        SELFPACED,
        'Without a due date',
        { versionNumber: 3 },
        { versionSetting: { isVersionEnabled: true } },
      ),
      sample(
        SELFPACED,
        'Locked',
        { ...begun(20), moduleDueDate: inDays(-4), isAccessible: false },
        { isDueLockNeeded: true },
      ),
      sample(SELFPACED, 'Completed', { ...begun(100), completedOn: inDays(-1) }),
    ],
    live: [
      sample(LIVE, 'Scheduled', draft, { scheduledDate: inDays(2) }),
      sample(LIVE, 'Never began', draft, { scheduledDate: inDays(-2) }),
      sample(LIVE, 'Attended', { ...attended, completionPercentage: 100 }),
      sample(LIVE, 'Left early', { ...attended, completionPercentage: 30 }, { recordSession: false }),
      sample(LIVE, 'Missed', { liveModuleAttendanceStatus: Attendance.ABSENT }),
      sample(LIVE, 'Concluded', { liveModuleAttendanceStatus: Attendance.UNKNOWN }),
      sample(LIVE, 'Recorded', { isRecordingAvailable: true }),
      sample(LIVE, 'Held elsewhere', {}, { moduleCourseType: Partners.MS_TEAMS, scheduledDate: inDays(-1) }),
    ],
    classroom: [
      sample(CLASSROOM, 'Seated', { ...batch(8), isMandatory: true }),
      sample(CLASSROOM, 'Without a date', { batchInfo: { batchId: 1 } }),
      sample(CLASSROOM, 'Waiting', { ...batch(10), isInWaitlist: true }),
      sample(CLASSROOM, 'Nominated', { ...batch(10, { isNominationBatch: true }), isInWaitlist: true }),
      sample(CLASSROOM, 'Attended', held(0)),
      sample(CLASSROOM, 'With a survey', held(0), { surveyId: 'feedback' }),
      sample(CLASSROOM, 'Absent', held(1)),
    ],
    mooc: [sample(MOOC, "A partner's course", { completionPercentage: 85, isMandatory: true })],
  };
}
