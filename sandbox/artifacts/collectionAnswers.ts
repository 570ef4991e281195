import type { ContentCollection } from '../records/contentCollections';
import type { Records } from '../records/makeRecords';
import { UserIds, type User } from '../records/users';
import { allEntries } from '../search/entriesOf';
import { isEnrolled, Statuses, type Entry } from '../search/Entry';

const EntityTypes = { module: 1, artifact: 2 } as const;

export type LearnerCollection = Omit<ContentCollection, 'itemIds'> & { items: Entry[] };

/** Every collection with its items as this user has them. A withdrawn module keeps its place. */
export function learnerCollections(records: Records, user: User): LearnerCollection[] {
  const modules = records.modules.map((module) => ({ ...module, isWithdrawn: false }));
  const entries = new Map(allEntries({ ...records, modules }, user).map((entry) => [entry.id, entry]));
  return records.contentCollections.map(({ itemIds, ...collection }) => ({
    ...collection,
    items: itemIds.flatMap((id) => entries.get(id) ?? []),
  }));
}

const completedIn = (items: Entry[]) => items.filter(({ status }) => status === Statuses.COMPLETED).length;

export function statusOf({ items }: LearnerCollection) {
  if (items.length && completedIn(items) === items.length) return Statuses.COMPLETED;
  return items.some(({ status }) => status) ? Statuses.IN_PROGRESS : Statuses.NOT_STARTED;
}

export const learnerCountOf = ({ items }: LearnerCollection) =>
  Math.max(0, ...items.map(({ learnerCount }) => learnerCount));

export function collectionAnswer(collection: LearnerCollection) {
  const { items, ...fields } = collection;
  return {
    ...fields,
    status: statusOf(collection),
    contentImages: items.flatMap(({ imageUrl }) => imageUrl ?? []),
    contentCount: items.length,
    enrolledUsersCount: learnerCountOf(collection),
    completionPercentage: items.length && Math.round((100 * completedIn(items)) / items.length),
    metaData: '{}',
    authorId: UserIds.tara,
    authorName: 'Tara Okafor',
  };
}

export function learningItemAnswer({ modules, enrolments }: Records, user: User, entry: Entry) {
  const module = modules.find(({ moduleId }) => moduleId === entry.id);
  const enrolment = enrolments.find(
    ({ moduleId, userId }) => moduleId === entry.id && userId === user.userId,
  );
  return {
    id: entry.id,
    entityType: EntityTypes[entry.kind],
    name: entry.name,
    imageUrl: entry.imageUrl,
    // Despite its name: the minutes of a module, the seconds of an artifact.
    learningHours: module ? module.estimatedTime : entry.seconds,
    enrolledUsersCount: entry.learnerCount,
    completionStatus: entry.status ?? Statuses.NOT_STARTED,
    isRestricted: !!(module?.refusal ?? module?.isLockedInJourney),
    isPublished: !module?.isWithdrawn,
    isEnrolled: isEnrolled(entry),
    skillId: entry.skills[0]?.skillId,
    providerImageUrl: entry.providerImageUrl,
    providerMetaData: '',
    metaData: module ? JSON.stringify(module.metaInformation) : '',
    dueDate: enrolment?.completionDueDate,
  };
}
