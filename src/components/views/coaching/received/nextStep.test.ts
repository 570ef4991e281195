import { nextStep, type OpenedCoaching } from './nextStep';

type Session = NonNullable<OpenedCoaching['record']['session']>;

const opened = (session: Session, mapped: object[], more: Partial<OpenedCoaching> = {}): OpenedCoaching => ({
  record: { session, moduleMapping: mapped },
  ...more,
});
const ACCEPTED = { isCoachingAccepted: true, isCompleted: false };
const module101 = { moduleId: 101 };
const learning = { moduleId: 101, isEnrolledAlready: true, isComplete: false };
const learned = { ...learning, isComplete: true };

test.each<[string, OpenedCoaching, object | undefined]>([
  [
    'an acceptance begins its modules anew',
    opened({}, [module101, module101]),
    { kind: 'reset', moduleIds: [101] },
  ],
  [
    'unless the coach leaves what was learned',
    opened({ resetModuleProgress: false }, [module101]),
    { kind: 'accept' },
  ],
  ['or the learner has begun since', opened({}, [{ ...module101, hasEnrolled: true }]), { kind: 'accept' }],
  [
    'the acceptance follows the reset',
    opened({}, [module101], { begunAnew: [101] }),
    { kind: 'accept', changes: { isCoachingAccepted: true, isCompleted: false } },
  ],
  [
    'without modules it completes at once',
    opened({}, []),
    { kind: 'accept', changes: { isCoachingAccepted: true, isCompleted: true } },
  ],
  [
    'an accepted coaching resets nothing',
    opened(ACCEPTED, [module101]),
    { kind: 'readModules', moduleIds: [101] },
  ],
  [
    'whoever is in no module yet is enrolled',
    opened(ACCEPTED, [module101], { modules: [learning, { moduleId: 118 }] }),
    { kind: 'enrol', modules: [{ moduleId: 118 }] },
  ],
  ['there is learning left', opened(ACCEPTED, [module101], { modules: [learning] }), undefined],
  [
    'the last module completes it',
    opened(ACCEPTED, [module101], { modules: [learned] }),
    { kind: 'complete', changes: { isCompleted: true } },
  ],
  ['so do modules that are gone', opened(ACCEPTED, [module101], { modules: [] }), { kind: 'complete' }],
  [
    'what is completed stays so, and is not sent again',
    opened({ ...ACCEPTED, isCompleted: true }, [module101], { modules: [learning] }),
    undefined,
  ],
])('%s', (_, coaching, step) => {
  const next = nextStep(coaching);
  if (step) expect(next).toMatchObject(step);
  else expect(next).toBeUndefined();
});
