import type { ActivityJson } from '@/models/activity/Activity';
import { ParticipantAttendanceStatus as Attendance } from '@/models/codes/batchCodes';
import { ModuleTypes } from '@/models/codes/moduleTypes';
import { onGroupVariantsOfActivities } from '@/models/module/activityVariants';
import { Module } from '@/models/module/Module';
import type { ModuleJson } from '@/models/module/ModuleJson';

import { activityRows, groupsOf } from './activityRows';

const rowsOf = (module: ModuleJson, activities: ActivityJson[], isEnrolled = true) =>
  activityRows(
    new Module({ moduleType: ModuleTypes.CLASSROOM, ...module }),
    groupsOf(onGroupVariantsOfActivities(activities)),
    { isEnrolled, allowActivitySelection: false },
  );

const materials = [
  { activityId: 1, name: 'after', mappingType: 3 },
  { activityId: 2, name: 'during', mappingType: 2 },
  { activityId: 3, name: 'other', mappingType: 9 },
  { activityId: 4, name: 'before', mappingType: 1 },
];

test('sections come in the order of the course, and an activity of no section is a training material', () => {
  expect(rowsOf({}, materials).map((row) => [row.activity.name, row.section, row.index, row.isLast])).toEqual(
    [
      ['before', 1, 0, true],
      ['during', 2, 0, false],
      ['other', 2, 1, true],
      ['after', 3, 0, true],
    ],
  );
});

const inBatch = (attendance: number, batch = {}) => ({
  batchInfo: { batchId: 5, ...batch },
  participationLog: JSON.stringify({ batchId: 5, attendance }),
});

test.each([
  ['not enrolled', inBatch(Attendance.PRESENT), false, []],
  ['without a batch', {}, true, []],
  ['only nominated', inBatch(Attendance.PRESENT, { batchMetaData: '{"isNominationBatch":true}' }), true, []],
  ['absent', inBatch(Attendance.ABSENT, { batchStatus: 3 }), true, ['before']],
  ['present', inBatch(Attendance.PRESENT), true, ['before', 'during']],
  [
    'present, and it is over',
    inBatch(Attendance.PRESENT, { batchStatus: 3 }),
    true,
    ['before', 'during', 'after'],
  ],
  [
    'present at the second try',
    {
      batchInfo: { batchId: 5, batchStatus: 3 },
      participationLog: JSON.stringify({
        batchId: 4,
        attendance: Attendance.ABSENT,
        additionalParticipationLogs: [{ batchId: 5, attendance: Attendance.PRESENT }],
      }),
    },
    true,
    ['before', 'during', 'after'],
  ],
])('what a learner who is %s may open', (_, module, isEnrolled, names) => {
  const open = rowsOf(module, materials, isEnrolled).filter((row) => row.isSelectable);
  expect(open.map((row) => row.activity.name)).toEqual(names);
});

test('in a classroom module any language version counts; in another only the one shown', () => {
  const version = (activityId: number, contentLanguage: string) => ({
    activityId,
    mappingType: 1,
    mappingMetadata: { groupId: 1, contentLanguage },
  });
  const versions = [
    version(1, 'en'),
    { ...version(2, 'fr'), isCompleted: true, completionDate: '2024-03-05' },
  ];

  expect(rowsOf({}, versions)).toMatchObject([
    { status: 'completed', completionDate: '2024-03-05', languageCount: 2 },
  ]);
  expect(rowsOf({ moduleType: ModuleTypes.SELFPACED }, versions)).toMatchObject([
    { status: 'notStarted', languageCount: 1 },
  ]);
});
