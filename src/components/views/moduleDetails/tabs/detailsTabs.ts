import { AppConfig } from '@/core/AppConfig';
import { ApplicationConfiguration } from '@/core/ApplicationConfiguration';
import { stringTemplateParser } from '@/language/templates';
import { texts } from '@/language/texts';
import type { LearnerModule } from '@/models/module/LearnerModule';

interface Tab {
  isShown: (module: LearnerModule) => boolean;
  label: (words: ReturnType<typeof texts>, learnersCount: number) => string;
}

const hasActivities = (module: LearnerModule) => module.isSelfPaced() || module.isClassRoomModule();

const TABS = {
  DescriptionTabItem: { isShown: () => true, label: ({ module }) => module.moduleDescription },
  AttributesTabItem: {
    isShown: (module) =>
      module.getAvailablePublicAttributes(module.discoverabilityData.moduleAttributeValues).length > 0,
    label: ({ module }) => module.attributesText,
  },
  ActivitiesTabItem: {
    isShown: (module) => hasActivities(module) && !module.isHostedModule,
    label: ({ module }) => module.activityList,
  },
  UsersTabView: {
    isShown: () => ApplicationConfiguration.enableModuleAudienceFetching,
    label: ({ module, terms }, count) => (count > 0 ? module.learnerWithCountText : terms.learners),
  },
  BatchesTabView: {
    isShown: (module) => module.isClassRoomModule(),
    label: ({ module }) => module.batchesTitle,
  },
  BuzzTabView: {
    isShown: (module) => AppConfig.isBuzzAvailable() && module.isEnrolledAlready && hasActivities(module),
    label: ({ terms }) => terms.buzz,
  },
} satisfies Record<string, Tab>;

export type DetailsTab = keyof typeof TABS;

/** In their order on the bar. */
export const tabsOf = (module: LearnerModule) =>
  (Object.keys(TABS) as DetailsTab[]).filter((name) => TABS[name].isShown(module));

export const labelOf = (name: DetailsTab, learnersCount = 0) =>
  stringTemplateParser(TABS[name].label(texts(), learnersCount), { learnersCount });

export function getInitialRouteName(
  module: LearnerModule,
  { isChoosingBatch, isFromPondrel }: { isChoosingBatch?: boolean; isFromPondrel?: boolean },
): DetailsTab {
  if (module.isClassRoomModule() && isChoosingBatch) return 'BatchesTabView';
  const startsOnActivities = module.isClassRoomModule() ? isFromPondrel : module.isEnrolledAlready;
  return startsOnActivities && TABS.ActivitiesTabItem.isShown(module)
    ? 'ActivitiesTabItem'
    : 'DescriptionTabItem';
}
