import { signIn } from '@test/signIn';

import { readContentMessage } from './contentMessages';
import { InteractiveUsageAnalyticsModel } from './InteractiveUsageAnalyticsModel';

const modelOf = (visit: object) =>
  new InteractiveUsageAnalyticsModel({ userId: 'asha', userName: 'Asha Rao', ...visit });
const update = (cmi: object) => ({ type: 'tovrin_scromupdate', studentData: { data: { cmi } } });
const SCORM = { isScrom: true };

beforeEach(() => void signIn());

test('a visit starts from the last saved data model, else from what its kind of content expects', () => {
  const previousUsageAnalytics = [
    '{"cmi":{"location":"1"}}',
    '{"cmi":{"location":"2"}}',
    '{}',
    '',
    null,
    '{broken',
  ];
  const startOf = (visit: object) => modelOf(visit).getCurrentUsageAnalytics();

  expect(startOf({ ...SCORM, previousUsageAnalytics })).toEqual({ cmi: { location: '2' } });
  expect(startOf(SCORM)).toMatchObject({
    cmi: { learner_id: 'asha', learner_name: 'Asha Rao', entry: 'ab-initio' },
  });
  expect(startOf({ isAnimatedPpt: true })).toEqual({});
  expect(startOf({ previousUsageAnalytics })).toEqual({});
});

test("the usage is the signed-in learner's, and a data model is replaced only by another", () => {
  const scorm = modelOf(SCORM);
  scorm.updatecurrentUsageAnalytics(update({ learner_id: 'ravi' }));
  scorm.updatecurrentUsageAnalytics({ type: 'tovrin_scromupdate', studentData: { data: {} } });
  scorm.updatecurrentUsageAnalytics({ ...update({ location: '9' }), type: 'other' });
  expect(scorm.getCurrentUsageAnalytics()).toEqual({ cmi: { learner_id: 'asha', learner_name: 'Asha Rao' } });

  const flat = modelOf({});
  flat.updatecurrentUsageAnalytics({ 'cmi.core.student_id': 'ravi', verb: 'read' });
  expect(flat.getCurrentUsageAnalytics()).toEqual({
    'cmi.core.student_id': 'asha',
    'cmi.core.student_name': 'Asha Rao',
    verb: 'read',
  });
});

test.each([
  [SCORM, update({ completion_status: 'incomplete', success_status: 'unknown' }), 'acme', false],
  [SCORM, update({ completion_status: 'completed' }), 'acme', true],
  [{ isAnimatedPpt: true }, update({ success_status: 'passed' }), 'acme', true],
  [{}, { 'cmi.core.lesson_status': 'incomplete' }, 'acme', false],
  [{}, { 'cmi.core.lesson_status': 'passed' }, 'RadioKevetat', true],
  [{}, { verb: 'read' }, 'acme', true],
  [{}, { verb: 'read' }, 'RadioKevetat', false],
])('%j reporting %j at %s is complete: %s', (kind, message, dbPointer, isComplete) => {
  signIn({ user: { dbPointer } });
  const model = modelOf(kind);
  model.updatecurrentUsageAnalytics(message);
  expect(model.isUsageComplete()).toBe(isComplete);
});

test('a message reads the same plain and encoded twice; anything else is none', () => {
  const message = { suspend_data: 'page%202, 100%25' };
  const text = JSON.stringify(message);
  expect([text, encodeURIComponent(encodeURIComponent(text))].map(readContentMessage)).toEqual([
    message,
    message,
  ]);
  expect(['100%', '[1]', message].map(readContentMessage)).toEqual([undefined, undefined, undefined]);
});
