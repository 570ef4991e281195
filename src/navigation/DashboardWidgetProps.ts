import type { AutomationIdGenerator } from '@/components/touch/automationIds';
import type { WidgetEntry } from '@/core/settings/settingTypes';
import type { MaxedSingleWidgetViewKey } from '@/models/codes/maxedSingleWidgetViewKeys';

import type { TabProps } from './slots';

/** What the dashboard gives every widget: all fields of its entry in the organisation's configuration, and these. */
export interface DashboardWidgetProps extends WidgetEntry, TabProps<'HomeTabTrigger'> {
  /** The entry's key, such as "customModulesCount2". React keeps the name `key` for itself. */
  widgetKey: string;
  /** In the learner's language; empty where the organisation leaves the title to the widget. */
  title: string;
  /** For `endTrackLoadingTime`. */
  logInfo: { module: string; logSender: string; logText: string };
  generateAutomationId: AutomationIdGenerator;

  /** Free, paid and completed skills: the path of their list. */
  apiUrl?: string;
  /** "todo": the dashboard has a "customtodo" entry too. */
  hasCustomTodo?: boolean;
  /** This is the "customtodo" entry. */
  customtodo?: boolean;
  /** Both to-do entries: the ids of the skills whose modules are set apart. */
  customTodoSkills?: (number | string)[];
  /** Learning progress: what the full-screen to-do list opens with. */
  todo?: Partial<DashboardWidgetProps> & { key: MaxedSingleWidgetViewKey; title: string };
  /** Custom modules: a row of cards. */
  horizontal?: boolean;
}
