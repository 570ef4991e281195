import type { Records } from '../../sandbox/records/makeRecords';
import { type CodeType, Statuses, trainingAnswer } from '../../sandbox/records/trainings';
import type { Sandbox } from '../../sandbox/makeSandbox';
import { CALLBACK } from '../stops/params';
import type { Stop } from '../stops/Stop';

const MATEO = { user: 'mateo' } as const;
const CONDUCTING = { ...MATEO, route: 'OJT_TAB_VIEW', params: { ojtItem: { ojtType: 'CONDUCT' } } } as const;

/** The first that Mateo conducts in this state. */
const conducted = (records: Records, status: keyof typeof Statuses) =>
  trainingAnswer(
    records,
    records.trainings.find((each) => each.status === status)!,
  );

export const stops: Stop[] = [
  {
    name: 'to attend, with a code to tell',
    route: 'OJT_TAB_VIEW',
    params: { ojtItem: { ojtType: 'TAKE', ojtId: 305 } },
    arrange({ records }: Sandbox) {
      const type: CodeType = 'START';
      records.trainings[0]!.code = { type, expiresAt: Date.now() + 180_000 };
    },
    shows: ['2468'],
  },
  { name: 'to conduct', ...CONDUCTING, shows: ['Mark as complete'] },
  { name: 'before a session', ...CONDUCTING, steps: [{ press: 'Continue' }], shows: ['Generate OTP'] },
  {
    name: 'the code',
    ...MATEO,
    route: 'OJT_OTP_VIEW',
    params: (records) => ({ ojt: conducted(records, 'IN_PROGRESS'), verificationCodeType: 'START' }),
    steps: [{ type: '24', into: 'code' }],
    shows: ['Verify OTP'],
  },
  {
    name: 'the code is right',
    ...MATEO,
    route: 'OJT_VERIFICATION_SUCCESS_VIEW',
    params: { onAnimationComplete: CALLBACK },
    shows: ['Successfully Verified'],
  },
  {
    name: 'the checklist',
    ...MATEO,
    route: 'OJT_WEB_VIEW',
    params: (records) => ({ ojt: conducted(records, 'IN_PROGRESS'), postMessageType: 'OJT_CHECK_LIST' }),
  },
  {
    name: 'the longest film as proof',
    platform: 'android',
    ...MATEO,
    route: 'OJT_WEB_VIEW',
    params: (records) => ({ ojt: conducted(records, 'IN_PROGRESS'), postMessageType: 'OJT_CHECK_LIST' }),
    steps: [
      { pageSays: { type: 'OJT_PROOF_UPLOAD', message: { checkPoint: { id: 1 } } } },
      { press: 'Video' },
      { wait: 500 },
      { press: 'Start' },
      { wait: 121_000 },
    ],
    shows: ['Are you sure you want to upload?'],
  },
  {
    name: 'the result',
    ...MATEO,
    route: 'OJT_MENTOR_COMPLETED_VIEW',
    params: (records) => ({ ojt: conducted(records, 'CONCLUDED') }),
    shows: ['Okay'],
  },
];
