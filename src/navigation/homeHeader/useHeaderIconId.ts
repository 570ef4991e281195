import {
  ComponentType,
  FeatureType,
  PageName,
  useAutomationIdGenerator,
} from '@/components/touch/automationIds';

export const useHeaderIconId = (id: string) =>
  useAutomationIdGenerator(FeatureType.DASHBOARD, PageName.HOME_VIEW)(id, ComponentType.ICON);
