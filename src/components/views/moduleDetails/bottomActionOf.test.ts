import { EnrollmentStatus } from '@/models/codes/enrolmentTypes';
import { ModuleTypes } from '@/models/codes/moduleTypes';
import { Module } from '@/models/module/Module';
import type { ModuleJson } from '@/models/module/ModuleJson';

import { type BottomAction, bottomActionOf, type EnrolmentRow, type Situation } from './bottomActionOf';

const { NOT_ENROLLED, COMPLETED, ENROLLING_ON_SERVER, ENROLLING_TO_NEW_SKILL } = EnrollmentStatus;
const classroom = { moduleType: ModuleTypes.CLASSROOM };
const overdue = { moduleDueDate: '2020-01-01T00:00:00Z', metaInformation: '{"isFixedDueDate":true}' };
const withFee = { moduleType: ModuleTypes.MOOC, isCertificateTrack: true };
const enrolled = { enrollStatus: COMPLETED };
const manager = { isManager: true };

const row = (parts: Partial<EnrolmentRow> = {}): BottomAction => ({
  kind: 'enrolment',
  warnsOfFee: false,
  ...parts,
});

test.each<[string, ModuleJson, Partial<Situation>, BottomAction]>([
  ['a newcomer enrols', {}, {}, row({ press: 'enrol' })],
  ['an enrolled learner opens the module', {}, enrolled, row({ press: 'open' })],
  ['no press while enrolling', {}, { enrollStatus: ENROLLING_ON_SERVER }, row()],
  ['nor while the skill is added', {}, { enrollStatus: ENROLLING_TO_NEW_SKILL }, row()],
  [
    'from a skill there is nothing, even for the author',
    { authorUserId: 7 },
    { isReadOnly: true },
    { kind: 'nothing' },
  ],
  ['the author never gets a button', { authorUserId: 7 }, { ...enrolled, ...manager }, { kind: 'author' }],
  ['an overdue module is shut to the enrolled too', overdue, enrolled, { kind: 'expired' }],
  [
    'but an enrolled manager still enrols others',
    overdue,
    { ...enrolled, ...manager },
    { kind: 'reportees' },
  ],
  ['not in an older version', {}, { ...enrolled, ...manager, isOlderVersion: true }, { kind: 'nothing' }],
  ['a manager who is new has both', {}, manager, row({ press: 'enrol', otherHalf: 'reportees' })],
  [
    'in an older version only one',
    {},
    { ...manager, isOlderVersion: true },
    row({ press: 'enrol', otherHalf: 'empty' }),
  ],
  ['a classroom module leads to its batches', classroom, manager, row({ press: 'chooseBatch' })],
  ['once only', classroom, { openBatch: true }, { kind: 'nothing' }],
  ['and not with a place in one', classroom, enrolled, { kind: 'nothing' }],
  ['nobody enrols in a training at work', { moduleType: ModuleTypes.OJT }, {}, { kind: 'nothing' }],
  ['a fee is announced before enrolling', withFee, {}, row({ press: 'enrol', warnsOfFee: true })],
  ['and not after it', withFee, { ...enrolled, ...manager }, row({ press: 'open' })],
])('%s', (_, module, situation, expected) => {
  const usual = { userId: 7, isManager: false, isOlderVersion: false, openBatch: false, isReadOnly: false };
  expect(
    bottomActionOf({ ...usual, enrollStatus: NOT_ENROLLED, module: new Module(module), ...situation }),
  ).toEqual(expected);
});
