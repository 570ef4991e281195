import { ActivityTypes as Types } from '@/core/tables/activityTypes';
import { AppImages } from '@/theme/AppImages';

import { Activity, type ActivityJson } from './Activity';

test.each([
  [undefined, { isConsumed: true, isCompleted: false, isFirstTimeCompletion: false }],
  [false, { isConsumed: false, isCompleted: false, isFirstTimeCompletion: false }],
  [true, { isConsumed: true, isCompleted: true, isFirstTimeCompletion: true }],
])('the progress flags when the server says isCompleted is %s', (isCompleted, flags) => {
  expect(new Activity({ isCompleted })).toMatchObject(flags);
});

test('an activity is mandatory unless the server says false', () => {
  const flags = [undefined, null, false].map((isMandatory) => new Activity({ isMandatory }).isMandatory);
  expect(flags).toEqual([true, true, false]);
});

test.each([undefined, '{"groupId":', 'null', '[]', '7'])(
  'activities whose language group is %p each get an English group of their own',
  (mappingMetadata) => {
    const [first, second] = [1, 2].map(
      (activityId) => new Activity({ activityId, activityType: 8, mappingMetadata }).mappingMetadata,
    );
    expect(first).toEqual({ groupId: expect.stringMatching(/^1-8-\d+$/), contentLanguage: 'en' });
    expect(second?.groupId).not.toBe(first?.groupId);
  },
);

test('an activity keeps its language group through storing and copying', () => {
  const activity = new Activity({ mappingMetadata: '{"groupId":"g1","contentLanguage":"fr"}' });
  for (const copy of [new Activity(activity), new Activity(JSON.parse(JSON.stringify(activity)))]) {
    expect(copy.mappingMetadata).toEqual({ groupId: 'g1', contentLanguage: 'fr' });
  }
});

test.each<[keyof typeof Types, ActivityJson, string]>([
  ['DIGITAL_WHITEBOARD', { volume: 5 }, 'Document, 5 Pages, 10'],
  ['DIGITAL_WHITEBOARD', { volume: 1, estimatedDuration: 61 }, 'Document, 1 Page, 2'],
  ['INTERACTIVE', { volume: 3 }, 'Interactive, 3 Pages, 30'],
  ['FLASHCARD', { volume: 4 }, 'Flash Card, 4 Cards, 8'],
  ['VIDEO', { volume: 125 }, 'Video, 02:05 Runtime, 3'],
  ['YOUTUBE_VIDEO', { volume: 3725 }, 'YouTube Video, 62:05 Runtime, 63'],
  ['WEBLINK', { volume: 1, estimatedDuration: 300 }, 'Weblink, 1 Page, 0'],
  ['WEBLINK', { volume: 1, metaInformation: 'https://example.com' }, 'Weblink, 1 Page, 10'],
  [
    'ASSIGNMENT',
    { volume: 2, metaInformation: '{"approxTimeToComplete":"45"}' },
    'Assignment, 2 Questions, 45',
  ],
  ['ASSIGNMENT', { volume: 2, metaInformation: '{}' }, 'Assignment, 2 Questions, 0'],
  ['QUIZ', { volume: 1, metaInformation: '{"questionCount":5}' }, 'Quiz, 5 Question, -1'],
  ['NEW_OBJECTIVE_QUIZ', { volume: 8, metaInformation: '{"allowedDuration":15}' }, 'Quiz, 8 Questions, 15'],
  ['QUIZ', { volume: 8, metaInformation: '{"allowedDur' }, 'Quiz, 8 Questions, 0'],
  ['DISCUSSION', { volume: 3, estimatedDuration: 600 }, 'undefined, 3 , 0'],
])('%s with %j is listed as "%s"', (kind, json, expected) => {
  const meta = new Activity({ ...json, activityType: Types[kind] }).getActivityTypeDisplayMeta();
  expect(`${meta.typeName}, ${meta.volumeDisplay} ${meta.unit}, ${meta.estimatedTime}`).toBe(expected);
});

test("a quiz without a time limit adds nothing to the module's minutes, and typed minutes add as numbers", () => {
  const minutes = (activityType: number, metaInformation: string) =>
    new Activity({ activityType, metaInformation }).getAssessedDuration();
  expect(minutes(Types.QUIZ, '{}')).toBe(0);
  expect(minutes(Types.ASSIGNMENT, '{"approxTimeToComplete":"45"}')).toBe(45);
});

test('a document takes the icon of its file, an unknown kind that of a slide', () => {
  const iconOf = (activityType: number) =>
    new Activity({ activityType, documentFileExtension: 'pdf' }).getActivitySVGTypeIcons();
  expect([Types.DIGITAL_WHITEBOARD, Types.VIDEO, Types.APP].map(iconOf)).toEqual([
    AppImages.pdfSVG,
    AppImages.videoSVG,
    AppImages.documentSlideSVG,
  ]);
});

test.each<[keyof typeof Types, string]>([
  ['QUIZ', 'api/quiz/getQuizForParticipant?quizId=7&isLearner=true&'],
  ['INTERACTIVE', 'api/activity/getDocumentActivityDetails/7/false/true?'],
  ['VIDEO', 'api/activity/getVideoActivityDetails/7/false?secure=true&'],
  ['NEW_OBJECTIVE_QUIZ', 'api/activity/getActivityById/7/false?'],
])('%s is loaded from %s', (kind, path) => {
  const activity = new Activity({ activityId: 7, activityType: Types[kind] });
  expect(activity.getApiMethodByActivityType(true, 31)).toBe(`${path}isHostedModule=true&moduleId=31`);
  expect(activity.getApiMethodByActivityType()).toBe(`${path}isHostedModule=false&moduleId=0`);
});

test('only documents, classic quizzes and videos work offline', () => {
  expect(Object.values(Types).filter(Activity.canMakeActivityOffline)).toEqual([1, 3, 8]);
});
