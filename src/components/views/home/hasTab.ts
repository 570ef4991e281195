import { AppConfig } from '@/core/AppConfig';
import type { BottomTabName } from '@/core/tables/bottomTabs';

/** The organisation may want a figure or a list on home without the tab that it would lead to. */
export function hasTab(tab: BottomTabName) {
  const tabs: readonly string[] = AppConfig.getUserScreenTabs();
  return tabs.includes(tab);
}
