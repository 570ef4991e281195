import { signIn } from '@test/signIn';

import { CoachingStatusRules } from './CoachingStatusRules';

const gated = (coachingCondition: string, percentage = 80) => ({
  canShowCoachingOnlyWhenTargetNotSatisfied: true,
  coachingCondition,
  percentage,
});
const BOTH = { canShowMetrics: true, canShowCoachingModule: true };
const COACHING_ONLY = { canShowCoachingModule: true };

const measured = (kpiScore: number, kpiTarget: number, condition: object, state = {}) => ({
  kpiScore,
  kpiTarget,
  conditionalCoachingEnabled: true,
  conditionMetaData: condition,
  ...state,
});
const graded = (kpiQualitativeScore: unknown, condition: string) => ({
  kpiQualitativeScore: kpiQualitativeScore as string,
  kpiQualitativeTarget: 3,
  conditionalCoachingEnabled: true,
  conditionMetaData: gated(condition),
});

const COACH = 'Coach';
const AWAITING = 'Awaiting Acceptance';
const ACCEPTED = 'Coaching Accepted';
const PAUSED = 'Coaching Paused';

test.each([
  ['nothing is switched on', {}, {}, undefined],
  ['coaching alone is on', COACHING_ONLY, {}, COACH],
  [
    'only the target could decide, without metrics',
    COACHING_ONLY,
    measured(1, 2, gated('LESS_THAN')),
    undefined,
  ],
  ['metrics alone are on', { canShowMetrics: true }, measured(1, 2, gated('LESS_THAN')), undefined],
  ['the KPI has no condition', BOTH, { kpiScore: 1, conditionMetaData: 7 }, undefined],
  ['there is no KPI', BOTH, { conditionMetaData: gated('LESS_THAN') }, COACH],
  [
    'there is no KPI and one is needed',
    { ...BOTH, canShowCoachingOnlyWhenKpiExists: true },
    { conditionMetaData: gated('LESS_THAN') },
    PAUSED,
  ],
  [
    'the condition is switched off',
    BOTH,
    { kpiScore: 9, kpiTarget: 1, conditionMetaData: gated('LESS_THAN') },
    COACH,
  ],
  ['the score is below', BOTH, measured(45, 60, gated('LESS_THAN')), COACH],
  [
    'the condition comes as text',
    BOTH,
    { ...measured(45, 60, {}), conditionMetaData: JSON.stringify(gated('LESS_THAN')) },
    COACH,
  ],
  ['a coaching waits', BOTH, measured(45, 60, gated('LESS_THAN'), { isActionTaken: true }), AWAITING],
  [
    'a coaching was accepted',
    BOTH,
    measured(45, 60, gated('LESS_THAN'), { isActionTaken: true, isCoachingAccepted: true }),
    ACCEPTED,
  ],
  ['the target is met', BOTH, measured(60, 60, gated('LESS_THAN', 100)), PAUSED],
  ['the score must differ, and does', BOTH, measured(45, 60, gated('NOT_EQUAL_TO')), COACH],
  ['0 of 0 must differ', BOTH, measured(0, 0, gated('NOT_EQUAL_TO')), PAUSED],
  ['the condition is unknown', BOTH, measured(45, 60, gated('BETWEEN')), undefined],
  ['a grade equals its target as text', BOTH, graded('3', 'EQUAL_TO'), COACH],
  ['a grade must differ, and does not', BOTH, graded(3, 'NOT_EQUAL_TO'), PAUSED],
  ['grades cannot be ordered', BOTH, graded(1, 'LESS_THAN'), undefined],
])('when %s', (_, appEntitlements, reportee, text) => {
  signIn({ appEntitlements });
  const status = CoachingStatusRules.getMyPeopleStatus(reportee);
  expect(CoachingStatusRules.getCoachingStatusTextFromPeopleStatus(status)).toBe(text);
});

test.each([
  [{ isActionTaken: true, isCoachingAccepted: true }, ACCEPTED],
  [{ isActionTaken: true }, AWAITING],
  [undefined, 'Coach Now'],
])('the button for %j', (item, text) =>
  expect(CoachingStatusRules.getCoachingStatusText(item, 'Coach Now')).toBe(text),
);
