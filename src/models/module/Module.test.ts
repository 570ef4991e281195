import { signIn } from '@test/signIn';

import { moment } from '@/core/base/dates';
import { ApplicationSettingIds } from '@/core/tables/applicationSettingIds';
import { Partners } from '@/core/tables/partners';
import { applyDefaultTerms } from '@/language/defaultTerms';
import { PlatformUtils } from '@/platform/device/PlatformUtils';

import { Module } from './Module';
import type { ModuleJson, ModuleMeta } from './ModuleJson';

const { SELFPACED, LIVE, MOOC, CLASSROOM, ARTIFACT, OJT } = Module.ModuleTypes;
const { DRAFT, PUBLISHED, REOPENED } = Module.States;

const text = JSON.stringify;
const withMeta = (meta: ModuleMeta, json?: ModuleJson) =>
  new Module({ ...json, metaInformation: text(meta) });
const inMinutes = (minutes: number) => new Date(Date.now() + minutes * 60_000).toISOString();

beforeEach(() => {
  signIn();
  applyDefaultTerms();
});
afterEach(() => jest.restoreAllMocks());

test('zero and null count as missing, and only false turns off what is on by default', () => {
  const blank = new Module({ moduleType: 0, state: 0, name: null, autoPublish: null, isAccessible: null });
  expect(blank).toMatchObject({
    moduleType: SELFPACED,
    state: DRAFT,
    name: '',
    autoPublish: true,
    isAccessible: true,
  });
  expect([blank.isNew(), blank.activities, blank.publishDate]).toEqual([true, [], undefined]);
  expect(new Module({ autoPublish: false, isAccessible: false, activities: [{}, {}, {}] })).toMatchObject({
    autoPublish: false,
    isAccessible: false,
    activityCount: 3,
  });
});

test('the settings text goes before the members of the same name, and is read again when replaced', () => {
  const json = { selectedTheme: 2, isCertificateAvailable: true };
  const module = withMeta({ selectedTheme: 4, isCertificateAvailable: false }, json);
  expect([module.selectedTheme, module.isCertificateAvailable]).toEqual([4, false]);
  module.setMetaInfo('');
  expect([module.selectedTheme, module.isCertificateAvailable]).toEqual([2, true]);
});

test.each(['{"cut off', 'null', '[1]', '7'])('the nested text %s counts as missing', (broken) => {
  const module = new Module({
    selectedTheme: 2,
    enrollmentType: Module.ModuleEnrollmentTypes.SELF,
    metaInformation: broken,
    audienceMeta: broken,
    participationLog: broken,
    batchInfo: { batchId: 1, batchStatus: 3, batchMetaData: broken },
  });
  expect([module.selectedTheme, module.isThisModuleMobileCompatible(), module.canShowUnenroll()]).toEqual([
    2,
    true,
    true,
  ]);
  expect([
    module.isSurveyTaken(),
    module.isUserPresentInModule(),
    module.isClassRoomModuleCompleted(),
  ]).not.toContain(true);
});

test.each(['none', 7, [null]])('%j in place of a list counts as an empty one', (odd) => {
  const module = new Module({
    activities: odd as never,
    audienceMeta: text({ batchId: 1, additionalBatches: odd }),
    participationLog: text({
      batchId: 7,
      attendance: 0,
      sessionParticipationLog: odd,
      additionalParticipationLogs: odd,
    }),
    batchInfo: { batchId: 7 },
  });
  expect([module.activities, module.isUserSelfEnrolledToBatch(2), module.isUserPresentInModule()]).toEqual([
    [],
    false,
    true,
  ]);
});

describe('what is costly to work out', () => {
  const json = {
    moduleId: 5,
    publishDate: '2024-03-05T14:30:00Z',
    metaInformation: text({ surveyId: 's1' }),
    activities: ['en', 'fr'].map((contentLanguage, index) => ({
      activityId: index + 1,
      mappingMetadata: text({ groupId: 'g', contentLanguage }),
    })),
  };

  test('waits for its first reader, and is then kept', () => {
    const parse = jest.spyOn(JSON, 'parse');
    const module = new Module(json);
    expect(parse).not.toHaveBeenCalled();
    expect(module.activities).toBe(module.activities);
    expect(module.publishDate).toBe(module.publishDate);
    expect(module.getMetaInformation()).toBe(module.getMetaInformation());
  });

  test.each<[string, (module: Module) => ModuleJson, number[]]>([
    ['the record', (module) => module, [1]],
    ['a spread of it', (module) => ({ ...module }), [1]],
    ['its stored text', (module) => JSON.parse(text(module)), [1, 2]],
  ])('is not lost in a record built from %s', (_, pass, versions) => {
    const first = new Module(json);
    first.setName('Renamed');
    first.moduleDueDate = moment('2025-01-01T00:00:00Z');
    const second = new Module(pass(first));

    expect([second.name, second.surveyId]).toEqual(['Renamed', 's1']);
    expect(second.publishDate?.toISOString()).toBe('2024-03-05T14:30:00.000Z');
    expect(second.moduleDueDate?.toISOString()).toBe('2025-01-01T00:00:00.000Z');
    expect(second.activitiesVariants.map((group) => group.map((each) => each.activityId))).toEqual([
      versions,
    ]);
  });

  test('gives way to what a spread has changed', () => {
    const changed = new Module({ ...new Module(json), publishDate: '2020-01-01T00:00:00Z' });
    expect(changed.publishDate?.toISOString()).toBe('2020-01-01T00:00:00.000Z');
  });
});

test('a reopened module is a draft again, except a classroom one', () => {
  const isDraft = (moduleType: number) => new Module({ moduleType, state: REOPENED }).isDraft();
  expect([isDraft(LIVE), isDraft(CLASSROOM)]).toEqual([true, false]);
});

test.each([
  [true, -1, true],
  [true, 1, false],
  [true, undefined, false],
  [false, -1, false],
])('fixed due date %s, due in %s minutes: expired %s', (isFixedDueDate, minutes, isExpired) => {
  const moduleDueDate = minutes ? inMinutes(minutes) : null;
  expect(withMeta({ isFixedDueDate }, { moduleDueDate }).isModuleExpired()).toBe(isExpired);
});

test.each<[string, ModuleMeta, boolean]>([
  ['not begun', { scheduledDate: inMinutes(30) }, false],
  ['running', { scheduledDate: inMinutes(-59) }, false],
  ['over, not recorded', { meetingEndTime: 'x' }, true],
  ['over, recorded', { meetingEndTime: 'x', recordSession: true }, false],
  ['over, recorded, end not reported yet', { recordSession: true }, true],
  [
    'over, recorded where we get no recording',
    { meetingEndTime: 'x', recordSession: true, moduleCourseType: Partners.MS_TEAMS },
    true,
  ],
  ['over, on our own platform', { moduleCourseType: Partners.TOVRIN_LIVE_V2 }, false],
])('a live session that is %s', (_, meta, isShut) => {
  const session = {
    moduleCourseType: Partners.ZOOM,
    scheduledDate: inMinutes(-90),
    sessionDuration: 60,
    ...meta,
  };
  expect(withMeta(session, { moduleType: LIVE, state: PUBLISHED }).isNotAllowedToOpenModule()).toBe(isShut);
});

describe('a classroom module', () => {
  const isPresent = (log: object) =>
    new Module({ batchInfo: { batchId: 7 }, participationLog: text(log) }).isUserPresentInModule();
  const oneOfThree = { batchId: 7, sessionParticipationLog: [1, 0, 1].map((attendance) => ({ attendance })) };

  test.each([
    [{ batchId: 7, attendance: 0 }, true],
    [{ batchId: 7, attendance: 1, sessionParticipationLog: [] }, false],
    [{ batchId: 6, attendance: 0 }, false],
    [{ batchId: 6, attendance: 1, additionalParticipationLogs: [{ batchId: 7, attendance: 0 }] }, true],
    [oneOfThree, true],
  ])("reads attendance from the log of the learner's batch: %j", (log, expected) => {
    expect(isPresent(log)).toBe(expected);
  });

  test('needs every session attended where the organisation says so', () => {
    const classroomModuleConfig = { considerAllSessionAttendanceForBatchCompletion: true };
    signIn({ settings: { [ApplicationSettingIds.MODULES_CONFIGURATION]: { classroomModuleConfig } } });
    expect(isPresent(oneOfThree)).toBe(false);
  });

  test('knows for each batch who enrolled the learner', () => {
    const audience = {
      batchId: 1,
      enrollmentType: 1,
      additionalBatches: [{ batchId: 2, enrollmentType: 2 }],
    };
    const module = new Module({ audienceMeta: text(audience) });
    expect([1, 2, 3].map((batchId) => module.isUserSelfEnrolledToBatch(batchId))).toEqual([
      false,
      true,
      false,
    ]);
  });

  test('takes the survey of a further batch for answered, too', () => {
    const audience = { batchId: 1, additionalBatches: [{ batchId: 2, webhookResponse: 'x' }] };
    const isTakenIn = (batchId: number) =>
      new Module({ audienceMeta: text(audience), batchInfo: { batchId } }).isSurveyTaken();
    expect([1, 2].map(isTakenIn)).toEqual([false, true]);
  });

  test.each<[string, ModuleJson, object, boolean]>([
    ['before registration closes', {}, { registrationClosingDate: inMinutes(5) }, true],
    ['after it has closed', {}, {}, false],
    ['after it has closed, by nomination', {}, { isNominationBatch: true }, true],
    ['when assigned', { enrollmentType: 1 }, { isUnenrollRestricted: false }, false],
    ['from the waiting list', { enrollmentType: 1, isInWaitlist: true }, {}, true],
  ])('leaving a restricted batch %s', (_, json, batch, isOffered) => {
    const batchMetaData = text({
      isUnenrollRestricted: true,
      registrationClosingDate: inMinutes(-5),
      ...batch,
    });
    const module = new Module({ enrollmentType: 2, batchInfo: { batchId: 1, batchMetaData }, ...json });
    expect(module.canShowUnenroll()).toBe(isOffered);
  });
});

test('theme videos take turns, and iOS has its own', () => {
  signIn({ appEntitlements: { moduleThemeBaseUrl: 'https://themes.test' } });
  const module = new Module({ selectedTheme: 4 });
  expect(module.getActivityCompletionUrl(7)).toBe('https://themes.test/4/3.mp4');
  jest.spyOn(PlatformUtils, 'isiOS').mockReturnValue(true);
  expect(module.getLaunchVideoUrl()).toBe('https://themes.test/ios/4/welcome.mp4');
});

test('the wallet price goes before the price, and no price is "Free"', () => {
  const paid = new Module({ modulePrice: 100 });
  expect([
    paid.getModulePriceText(100, 80),
    paid.getModulePriceText(),
    new Module().getModulePriceText(),
  ]).toEqual([80, 100, 'Free']);
});

test('private and blank attributes are not shown', () => {
  const shown = { attributeMeta: 'not JSON', attributeValue: 'North' };
  const hidden = [{ attributeMeta: text({ isPrivate: true }), attributeValue: 'x' }, { attributeValue: ' ' }];
  expect(new Module().getAvailablePublicAttributes([...hidden, shown])).toEqual([shown]);
});

test.each<[ModuleJson, string, string]>([
  [{ moduleType: MOOC }, 'MOOC Module', 'MOOC Module'],
  [{ moduleType: MOOC, moocCourseProviderName: 'Open Campus' }, 'Open Campus', 'MOOC Module'],
  [{ moduleType: ARTIFACT }, 'Artifact', 'Artifact Module'],
  [{ moduleType: 6 }, '', ''],
])('%j is called "%s" on its card and "%s" in lists', (json, onCard, inLists) => {
  expect([Module.getModuleTypeText(json), Module.getModuleTextByType(json.moduleType ?? 0)]).toEqual([
    onCard,
    inLists,
  ]);
});

test("no kind's label shows a raw term", () => {
  const labels = [SELFPACED, LIVE, CLASSROOM, OJT].map(Module.getModuleTextByType);
  const names = Module.getModuleTypesAndNames().flatMap((kind) => [kind.typeName, kind.pluralTypeName]);
  for (const label of [...labels, ...names]) expect(label).toMatch(/^[^{_]+$/);
});

test('a null among the prerequisites is none', () => {
  const preRequisiteModules = [null as never, { moduleId: 7, name: 'Safety' }];
  expect(new Module({ preRequisiteModules }).preRequisiteModules).toEqual([{ moduleId: 7, name: 'Safety' }]);
});
