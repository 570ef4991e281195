import { AppConfig } from '@/core/AppConfig';
import { ApplicationConfiguration } from '@/core/ApplicationConfiguration';
import type { Navigator } from '@/core/navigateTo';

declare module '@/navigation/slots' {
  interface DeclaredPieces {
    /** The feed of one skill. It fills its tab, and draws the add-post button itself. */
    SkillBuzzTab: {
      contextId: number;
      contextName: string;
      navigation: Navigator;
      /** One of `ShareTypes`. */
      shareType: number;
      isInsideSkill: true;
      screenProps: { buzzType: number; buzzName: string };
    };
  }
}

export const SkillScreenTabIndex = { INFO: 0, BUZZ: 1, EXPLORE: 2 } as const;

/** The tabs of a skill's screen. The first can't be hidden. */
export function skillTabs(): { index: number; text: string }[] {
  const { info, buzz, explore } = ApplicationConfiguration.tabsConfigInASkill;
  const { INFO, BUZZ, EXPLORE } = SkillScreenTabIndex;
  return [
    { index: INFO, text: info.title },
    AppConfig.isBuzzAvailable() && !buzz.hide && { index: BUZZ, text: buzz.title },
    AppConfig.isExploreAvailable() && !explore.hide && { index: EXPLORE, text: explore.title },
  ].filter((tab) => tab !== false);
}
