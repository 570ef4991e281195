/*
 * Turns the brief entries of the skill files into complete modules with activities. A builder such
 * as selfPaced or live adds the type, id and name to make a draft; underSkill then fills in the
 * defaults, lets the draft overrule them and numbers the activities through activitiesOf. Ids
 * carry meaning throughout: publication date, cover, learner count, lesson id and activity ids are
 * all worked out from the module id.
 */
import type { Activity } from '../activities';
import { coverUrl, elsewhere } from '../addresses';
import { inDays, onDayAt } from '../dates';
import { ModuleTypes, States, type Module } from '../modules';
import { Providers, type Partner } from '../partners';
import type { Skill } from '../skills';
import { UserIds } from '../users';
import type { Step } from './activityBuilders';
import { longDescriptions } from './longDescriptions';

/** A module as it is written down: what differs from the usual. */
interface Entry extends Partial<Module> {
  description: string;
  /**
   * Left out, the module has no activities, and its time is 0 unless estimatedTime is given.
   */
  steps?: Step[];
  /** Each activity opens once the mandatory one before it is done. */
  isOrdered?: boolean;
  hasCertificate?: boolean;
}

/**
 * An entry that has its type, id and name, but not yet the defaults that underSkill adds.
 */
type Draft = Entry & Pick<Module, 'moduleId' | 'moduleType' | 'name'>;

/**
 * Takes the type first, so that one call makes a builder for it. The entry is spread last and can
 * overrule what stands before it.
 */
const ofType =
  (moduleType: number) =>
  (moduleId: number, name: string, entry: Entry): Draft => ({ moduleType, moduleId, name, ...entry });

export const selfPaced = ofType(ModuleTypes.SELFPACED);
/** Only an empty `surveyId` says that a classroom module has no survey. */
export const classroom = (moduleId: number, name: string, entry: Entry) =>
  ofType(ModuleTypes.CLASSROOM)(moduleId, name, {
    ...entry,
    metaInformation: { surveyId: '', ...entry.metaInformation },
  });
export const onTheJob = ofType(ModuleTypes.OJT);

/**
 * The entry comes last here, so a metaInformation of its own would replace the whole object,
 * moduleCourseType included.
 */
export const partnerCourse = (moduleId: number, name: string, partner: Partner, entry: Entry) =>
  ofType(ModuleTypes.MOOC)(moduleId, name, {
    moocPartnerId: partner.partnerId,
    moocCourseProviderName: partner.partnerName,
    enrollmentUrl: elsewhere(name),
    metaInformation: { moduleCourseType: partner.partnerId },
    ...entry,
  });

/** What the catalogue says of a module beside its description. Learners aren't shown the cost centre. */
export const attributes = (values: Record<string, string>) => ({
  moduleTags: [],
  moduleAttributeValues: Object.entries({ ...values, 'Cost centre': 'L&D 4410' }).map(
    ([attributeName, attributeValue], index) => ({
      attributeId: index + 1,
      attributeName,
      attributeValue,
      attributeMeta: JSON.stringify({ isPrivate: attributeName === 'Cost centre' }),
    }),
  ),
});

interface Schedule {
  /** Days from today, and the hour. */
  at: [number, number];
  provider?: number;
  surveyId?: string;
  /**
   * Asks for a recording. It is marked as available only once the session's day has passed.
   */
  isRecorded?: boolean;
}

export function live(moduleId: number, name: string, schedule: Entry & Schedule) {
  // The schedule's fields are taken out so that they don't land on the module itself; they go into
  // metaInformation instead.
  const { at, provider, surveyId, isRecorded = false, ...entry } = schedule;
  // Read but left in the entry; the default of 60 also sets the session's length.
  const { estimatedTime = 60 } = entry;
  const scheduledDate = onDayAt(...at);
  // Goes by the day alone: a session earlier today isn't over yet.
  const isOver = at[0] < 0;
  // A past session is published on its own day, while one to come stays a draft. Both overrule the
  // defaults of underSkill, which also gives drafts no completed learners. Module 133, at day -16,
  // takes the first path and 132, at day 1, the second.
  return ofType(ModuleTypes.LIVE)(moduleId, name, {
    estimatedTime,
    lessonId: moduleId * 10,
    ...(isOver ? { publishDate: scheduledDate } : { state: States.DRAFT }),
    metaInformation: {
      moduleCourseType: provider ?? Providers.LIVE_V2,
      scheduledDate,
      sessionDuration: estimatedTime,
      sessionPresenterId: UserIds.tara,
      sessionPresenterUserName: 'tara',
      sessionPresenterName: 'Tara Okafor',
      recordSession: isRecorded,
      isRecordingAvailable: isRecorded && isOver,
      surveyId,
    },
    ...entry,
  });
}

/** The activities of module 101 are 1011, 1012 and so on, language versions included: nine at most. */
function activitiesOf(moduleId: number, steps: Step[]): Activity[] {
  // The English name comes first, then the translations, and each gets an id of its own while
  // sharing the step's activityOrder. If the first step has two translations, it takes ids 1 to 3
  // and the second step starts at 4 with order 2.
  return steps
    .flatMap(({ translations, ...step }, index) =>
      Object.entries({ en: step.name, ...translations }).map(([contentLanguage, name]) => ({
        ...step,
        name,
        contentLanguage,
        activityOrder: index + 1,
      })),
    )
    .map((activity, index) => ({ ...activity, moduleId, activityId: moduleId * 10 + index + 1 }));
}

/**
 * The draft is spread last to overrule the defaults, but metaInformation is taken out and merged,
 * so that one setting doesn't wipe out the others. Step durations are divided by 60 before they
 * are summed. For module 101 the date is 2 * 101 - 380, or 178 days ago, and the learner count 12
 * + 3737 % 140 = 109. Ids above 190 would be published in the future.
 */
export const underSkill = (skill: Skill, drafts: Draft[]) =>
  drafts.map(({ steps = [], isOrdered = false, hasCertificate = false, metaInformation, ...draft }) => ({
    module: {
      skillId: skill.skillId,
      skillName: skill.name,
      programName: skill.programName,
      state: States.PUBLISHED,
      authorUserId: UserIds.tara,
      authorName: 'Tara Okafor',
      // The higher its id, the newer a module is.
      publishDate: inDays(2 * draft.moduleId - 380),
      moduleImageUrl: coverUrl('module', draft.moduleId),
      estimatedTime: steps.reduce((sum, step) => sum + step.estimatedDuration / 60, 0),
      activityCount: steps.length,
      moduleCost: draft.modulePrice,
      about: longDescriptions[draft.moduleId],
      completedLearnersCount: draft.state === States.DRAFT ? 0 : 12 + ((draft.moduleId * 37) % 140),
      metaInformation: {
        maintainSequence: isOrdered,
        isCertificateAvailable: hasCertificate,
        ...metaInformation,
      },
      ...draft,
    } satisfies Module as Module,
    activities: activitiesOf(draft.moduleId, steps),
  }));
