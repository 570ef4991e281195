import { AppConfig } from '@/core/AppConfig';
import { parseObject } from '@/core/base/json';
import { BlobPaths } from '@/core/config/assetStore';
import { type CollectionLearningItem, ContentCollection } from '@/models/collection/ContentCollection';

const GO1_LOGO = `${BlobPaths.basePath}/ModuleCourseTypes/LearningPartners/Learning-Partners-Go1.png`;

export const isAvailable = (item: CollectionLearningItem) => !item.isRestricted && !!item.isPublished;

/** Whether a due date has locked it. One that is null or unreadable counts as passed; an absent one never locks. */
export function getLockedStatus(item: CollectionLearningItem, now = Date.now()) {
  const { isDueLockNeeded, isFixedDueDate } = parseObject(item.metaData) ?? {};
  const [locks, date] = item.isEnrolled
    ? [isDueLockNeeded, item.dueDate]
    : [isFixedDueDate, item.moduleDueDate];
  return !!locks && date !== undefined && !(now <= new Date(date ?? 0).getTime());
}

export function getModuleDuration(learningHours: number, entityType: CollectionLearningItem['entityType']) {
  const isInSeconds = entityType === ContentCollection.ENTITY_TYPE.ARTEFACT;
  if (isInSeconds && learningHours < 3600) return AppConfig.getSecondsInHrsFormat(learningHours);
  const minutes = isInSeconds ? learningHours / 60 : learningHours;
  return minutes < 60
    ? `${Math.trunc(AppConfig.readableHours(minutes))} mins`
    : `${Math.ceil(AppConfig.readableHours(minutes / 60))} hrs`;
}

export const partnerLogoOf = ({ providerMetaData, providerImageUrl }: CollectionLearningItem) =>
  parseObject(providerMetaData)?.isGoOneModule ? GO1_LOGO : providerImageUrl;
