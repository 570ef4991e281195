import { AppConfig } from '@/core/AppConfig';
import { texts } from '@/language/texts';

export type SkillTabName = 'FreeSkillTabItem' | 'PaidSkillTabItem' | 'CompletedSkillTabItem';

interface SkillTabConfig {
  tabName?: string;
  loadingText?: string;
  emptyDataText?: string;
  /** The path of the list on the organisation's server. */
  apiUrl?: string;
  enableProgramGrouping?: boolean;
}

const USUAL_PATHS = {
  FreeSkillTabItem: 'api/skill/getFreeSkillsForLearner/0',
  PaidSkillTabItem: 'api/skill/getPaidSkillsForLearner/0',
  CompletedSkillTabItem: 'api/skill/getCompletedSkillsForLearner/0',
};

/** What the organisation says of a skill tab. Without its word, a tab lists what the widget of its kind does. */
export function skillTabConfig(tab: SkillTabName) {
  const config: SkillTabConfig = AppConfig.getTabBarConfig(tab);
  return {
    ...config,
    tabName: config.tabName || texts().terms.skillsFull,
    apiUrl: config.apiUrl || USUAL_PATHS[tab],
  };
}
