import type { Navigator } from '@/core/navigateTo';
import type { DashboardWidgetProps } from '@/navigation/slots';

import type { CustomTodo } from './TodoListApi';
import { TodoModuleRow } from './TodoModuleRow';
import { TodoTabsScreen } from './TodoTabsScreen';

interface Props extends CustomTodo, Partial<Pick<DashboardWidgetProps, 'logInfo'>> {
  navigation: Navigator;
  /** A row of cards for a widget, in place of the screen with tabs. */
  horizontal?: boolean;
  /** The row tells its widget how many modules are pending. */
  onRendered?: (report: { count: number }) => void;
}

/** The learner's pending modules. */
export function MyTodoListingView({ navigation, horizontal, logInfo, onRendered, ...props }: Props) {
  const { customtodo, hasCustomTodo, customTodoSkills } = props;
  const customTodo = { customtodo, hasCustomTodo, customTodoSkills };

  if (!horizontal) return <TodoTabsScreen navigation={navigation} customTodo={customTodo} />;
  return (
    <TodoModuleRow
      navigation={navigation}
      customTodo={customTodo}
      logInfo={logInfo}
      onUpdateModuleCount={(count) => onRendered?.({ count })}
    />
  );
}
