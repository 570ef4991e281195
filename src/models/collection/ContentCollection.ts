import type { Sent } from '@/models/module/ModuleJson';

/** The codes of the collections' service. */
export const ContentCollection = {
  ENTITY_TYPE: { MODULE: 1, ARTEFACT: 2 },
  PROVIDER_ID: { ORIGINALS: '4000', OTHERS: 1 },
  /** Not the states of a module. */
  Status: { NOT_STARTED: 0, IN_PROGRESS: 1, COMPLETED: 2 },
} as const;

/** Modules and artifacts that the organisation has put together under one name. */
export type ContentCollection = { id: number } & Sent<{
  name: string;
  description: string;
  status: number;
  /** The first three make its cover. */
  contentImages: string[];
  contentCount: number;
  enrolledUsersCount: number;
  completionPercentage: number;
  metaData: unknown;
  authorId: number;
  authorName: string;
}>;

export type CollectionLearningItem = { id: number | string } & Sent<{
  entityType: number;
  name: string;
  imageUrl: string;
  /** Minutes for a module, seconds for an artifact; 0 for no limit. */
  learningHours: number;
  enrolledUsersCount: number;
  completionStatus: number;
  isRestricted: boolean;
  isPublished: boolean;
  isEnrolled: boolean;
  /** JSON text with `isDueLockNeeded` and `isFixedDueDate`. */
  metaData: string;
  /** The learner's own, once enrolled. */
  dueDate: string;
  moduleDueDate: string;
  skillId: number;
  providerImageUrl: string;
  /** JSON text with `isGoOneModule`. */
  providerMetaData: string;
}>;

export type CollectionDetail = ContentCollection & Sent<{ learningItems: CollectionLearningItem[] }>;
