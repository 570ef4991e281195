/*
 * Turns the catalogue's records into the one shape that searching, filtering and sorting work on,
 * so that modules and artifacts can stand in the same list. Entries are made for one user: an
 * enrolment or a visit decides the status, and an enrolment also decides which record becomes a
 * module's answer. Nothing is cached here, so a change in the records shows at the next call.
 * Modules and artifacts are built separately and then joined.
 */
import { artifactAnswer, visitOf } from '../artifacts/artifactAnswer';
import { partnerLogoUrl } from '../records/addresses';
import { secondsOf } from '../records/artifacts';
import { originalIdOf } from '../records/catalogue/multiplyCatalogue';
import {
  learnerModuleAnswer,
  learnerModules,
  offerAnswer,
  shortRecord,
  type LearnerModule,
} from '../records/enrolments';
import type { Records } from '../records/makeRecords';
import { ModuleTypes, newestIdOf } from '../records/modules';
import type { User } from '../records/users';
import { OWN_ADDRESS } from '../server/ownAddress';
import { Statuses, type Entry } from './Entry';
import { tagsOf } from './tagsOf';

/**
 * A type without a name here gets an empty typeName, which no "type:" search can match.
 */
const moduleTypeNames: Record<number, string> = {
  [ModuleTypes.SELFPACED]: 'Self-paced',
  [ModuleTypes.LIVE]: 'Live',
  [ModuleTypes.MOOC]: 'Partner course',
  [ModuleTypes.CLASSROOM]: 'Classroom',
  [ModuleTypes.OJT]: 'On the job',
};

/** What a search tells of a module: enough for its card, and for the details that show it as it came. */
const TOLD = [
  ...['moduleId', 'moduleType', 'state', 'name', 'moduleImageUrl', 'moduleTypeImageUrl', 'versionNumber'],
  ...['skillId', 'skillName', 'authorUserId', 'metaInformation', 'discoverabilityData', 'moduleDueDate'],
  ...['lessonId', 'moocPartnerId', 'moocCourseProviderName', 'enrollmentUrl', 'modulePrice', 'isComplete'],
  ...['isEnrolledAlready', 'isEnrolledInSkill', 'isInWaitlist', 'batchInfo', 'audienceMeta'],
  'participationLog',
];

const artifactTypeNames = { article: 'Article', video: 'Video', podcast: 'Podcast' };

/**
 * A module with both dates counts as completed; one with neither is enrolled in but not started.
 */
function statusOf({ completedOn, lastAccessedOn }: LearnerModule) {
  if (completedOn) return Statuses.COMPLETED;
  return lastAccessedOn ? Statuses.IN_PROGRESS : Statuses.NOT_STARTED;
}

/** The catalogue, without withdrawn modules and earlier versions. */
export function moduleEntries(records: Records, user: User): Entry<object>[] {
  // Keyed by module id, so that a missing place means that the user isn't enrolled.
  const places = new Map(learnerModules(records, user).map((place) => [place.moduleId, place]));
  // Grouped once beforehand, in the order of the records, which spares a pass over all activities
  // for each module.
  const activitiesByModule = new Map<number, Records['activities']>();
  for (const activity of records.activities)
    activitiesByModule.set(activity.moduleId, [
      ...(activitiesByModule.get(activity.moduleId) ?? []),
      activity,
    ]);

  return records.modules
    .filter((module) => newestIdOf(module) === module.moduleId && !module.isWithdrawn)
    .map((module) => {
      const { moduleId, moocCourseProviderName: partnerName } = module;
      const place = places.get(moduleId);
      const activities = activitiesByModule.get(moduleId) ?? [];
      // Without a place the status stays undefined, and isEnrolled relies on that: NOT_STARTED is
      // 0, so a mere test for truth would miss learners who haven't begun. An estimate of 1.5
      // minutes gives 90 seconds, and 10 completions count as 13 learners. Tags are looked up by
      // the id from originalIdOf, hidden tags by the module's own id.
      return {
        id: moduleId,
        kind: 'module',
        typeName: moduleTypeNames[module.moduleType] ?? '',
        name: module.name,
        description: module.description,
        imageUrl: module.moduleImageUrl,
        skills: records.skills.filter(({ skillId }) => skillId === module.skillId),
        provider: partnerName ?? 'Acme Academy',
        providerImageUrl: partnerName ? partnerLogoUrl(partnerName) : `${OWN_ADDRESS}/img/acme.png`,
        partnerId: module.moocPartnerId,
        tags: tagsOf(originalIdOf(moduleId)),
        hiddenTags: records.courseCollections
          .filter(({ moduleIds }) => moduleIds.includes(moduleId))
          .map(({ moduleTagName }) => moduleTagName),
        activityNames: activities.map(({ name }) => name),
        languages: [...new Set(['en', ...activities.map(({ contentLanguage }) => contentLanguage)])],
        seconds: Math.round(60 * module.estimatedTime),
        publishedOn: module.publishDate,
        learnerCount: Math.round(1.3 * (module.completedLearnersCount ?? 0)),
        status: place && statusOf(place),
        answer: {
          ...shortRecord(place ? learnerModuleAnswer(place) : offerAnswer(records, user, module), TOLD),
          enrolledAlready: !!place,
        },
      };
    });
}

export const artifactEntries = (records: Records, user: User): Entry<object>[] =>
  records.artifacts.map((artifact) => {
    // A visit alone means in progress, so an artifact is never NOT_STARTED. Without a visit it
    // doesn't count as enrolled.
    const visit = visitOf(records, user, artifact.id);
    // Skills are matched by name, and a name without a skill record drops out.
    return {
      id: artifact.id,
      kind: 'artifact',
      typeName: artifactTypeNames[artifact.type],
      name: artifact.title,
      description: artifact.summary,
      imageUrl: artifact.image_url,
      skills: artifact.skills.flatMap((name) => records.skills.filter((skill) => skill.name === name)),
      provider: artifact.source,
      providerImageUrl: artifact.sourceImageUrl,
      tags: [],
      hiddenTags: records.courseCollections
        .filter(({ artifactIds }) => artifactIds.includes(artifact.id))
        .map(({ moduleTagName }) => moduleTagName),
      activityNames: [],
      languages: ['en'],
      seconds: secondsOf(artifact),
      publishedOn: artifact.published_date,
      learnerCount: artifact.viewCount,
      status: visit && (visit.isCompleted ? Statuses.COMPLETED : Statuses.IN_PROGRESS),
      answer: artifactAnswer(records, user, artifact),
    };
  });

/**
 * The sort in findEntries is stable, so among equally relevant hits the modules stay ahead of the
 * artifacts.
 */
export const allEntries = (records: Records, user: User) => [
  ...moduleEntries(records, user),
  ...artifactEntries(records, user),
];
