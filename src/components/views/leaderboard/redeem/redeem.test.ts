import { signIn } from '@test/signIn';

import { designFor } from './redeemDesigns';
import { LeaderboardRedeemWorkflow } from './LeaderboardRedeemWorkflow';
import { toStorePoints } from './storePoints';

test.each([
  [25, 0.5, 12],
  [100, 0.29, 29],
  [250, 0.1, 25],
  [99, 0.01, 0],
])('%i points at %d are %i in the store', (points, factor, expected) => {
  expect(toStorePoints(points, factor)).toBe(expected);
});

test('the first picture comes most often, the last most rarely', () => {
  expect([0, 0.29, 0.3, 0.5, 0.7, 0.9, 0.99].map(designFor)).toEqual([0, 0, 1, 2, 3, 4, 4]);
});

const [band, region] = [
  { fieldId: 7, fieldValue: ['12', '13'] },
  { fieldId: 3, fieldValue: '58' },
];
const own = [
  { fieldId: 7, fieldValue: '13' },
  { fieldId: 3, fieldValue: '5' },
];

test.each([
  ['nobody is named', [], undefined, true],
  ['nothing is known of the user', [band], undefined, false],
  ['the list holds the value', [band], own, true],
  ['the text holds the value', [region], own, true],
  ['both are met', [band, region], own, true],
  ['only one is met', [band, region], own.slice(0, 1), false],
])('who may redeem: %s', (_case, leaderBoardRedeemWorkflowEnabledUdf, fields, isOpen) => {
  const user = signIn({ appEntitlements: { leaderBoardRedeemWorkflowEnabledUdf } });
  user.organizationalMetaDataFields = fields;
  expect(LeaderboardRedeemWorkflow.isLeaderBoardRedeemFlowEnabled).toBe(isOpen);
});
