/*
 * Holds the course collections and turns one into the answer for a particular user. The lists of
 * modules and artifacts stay behind and only their lengths are sent, while the band is replaced by
 * a type that depends on who asks.
 */
import type { User } from './users';

const CollectionTypes = { NOT_FOR_ME: 0, OPEN_TO_ALL: 1, CURATED_FOR_ME: 2 } as const;

export interface CourseCollection {
  id: number;
  name: string;
  description: string;
  /** A search for "tag:" and this name finds its modules. */
  moduleTagName: string;
  /**
   * Module numbers from the catalogue. They are counted as they stand, so a number listed twice
   * would count twice.
   */
  moduleIds: number[];
  artifactIds: string[];
  /** The employee band that it is curated for. Without one it is open to all. */
  band?: number;
}

export const makeCourseCollections = (): CourseCollection[] => [
  {
    id: 1,
    name: 'Your First Thirty Days',
    description: 'What every new colleague needs before the first visit.',
    moduleTagName: 'first-thirty-days',
    moduleIds: [106, 119, 101, 116, 121],
    artifactIds: [],
  },
  {
    id: 2,
    name: 'Ready for the Rainy Season',
    description: 'Wet roads, muddy water and a very full diary.',
    moduleTagName: 'rainy-season',
    moduleIds: [107, 129, 133, 135],
    artifactIds: ['artifact-2'],
    band: 12,
  },
  {
    id: 3,
    name: 'From Visit to Sale',
    description: 'Turn a good service call into the next order.',
    moduleTagName: 'visit-to-sale',
    moduleIds: [111, 124, 125, 131, 127, 113],
    artifactIds: ['artifact-1', 'artifact-3'],
  },
  {
    id: 4,
    name: 'Leading on the Road',
    description: 'For those whose team is rarely in one room.',
    moduleTagName: 'leading-on-the-road',
    moduleIds: [138, 139, 140],
    artifactIds: [],
    band: 13,
  },
];

function typeFor({ employeeBand }: User, band?: number) {
  // Zero counts as no band too.
  if (!band) return CollectionTypes.OPEN_TO_ALL;
  // The band must match exactly; it is no minimum. Collection 2, for band 12, is NOT_FOR_ME to a
  // manager of band 13, and someone whose band is still 0 is curated for by none.
  return band === employeeBand ? CollectionTypes.CURATED_FOR_ME : CollectionTypes.NOT_FOR_ME;
}

export const collectionAnswer = (
  user: User,
  { moduleIds, artifactIds, band, ...collection }: CourseCollection,
) => ({
  ...collection,
  // A path under the service's "/collections/".
  imageUrl: `images/${collection.id}.png`,
  courseCount: moduleIds.length,
  artifactCount: artifactIds.length,
  collectionType: typeFor(user, band),
});
