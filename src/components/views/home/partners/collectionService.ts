import { AppConfig } from '@/core/AppConfig';
import { objectsIn } from '@/core/base/json';
import { requestJson } from '@/core/http/requestJson';
import { buildSettings } from '@/core/state/buildSettings';
import type { Sent } from '@/models/module/ModuleJson';

export const UserCollectionTypes = { NOT_FOR_ME: 0, OPEN_TO_ALL: 1, CURATED_FOR_ME: 2 } as const;

export type CourseCollection = Sent<{
  id: number;
  name: string;
  description: string;
  /** A path for `collectionsUrl`. */
  imageUrl: string;
  courseCount: number;
  artifactCount: number;
  moduleTagName: string;
  collectionType: number;
}>;

export const collectionsUrl = (path: string) =>
  `${buildSettings.COLLECTIONS_SERVICE_URL ?? ''}/collections/${path}`;

export function userCollectionsUrl() {
  const { dbPointer = '', userId } = AppConfig.getAppUser() ?? {};
  return collectionsUrl(
    `api/coursecollections/user?dbPointer=${encodeURIComponent(dbPointer)}&userId=${userId}`,
  );
}

export const fetchHodalexLearningList = (signal: AbortSignal) =>
  requestJson<CourseCollection[]>(userCollectionsUrl(), { signal }).then(objectsIn);
