import type { ModuleCardOptions } from './ModuleCardProps';

type CardLayout = 'toDo' | 'explore' | 'completed' | 'dashboard' | 'default';

export function cardLayout(options: ModuleCardOptions): CardLayout {
  if (options.fromToDoList) return 'toDo';
  if (options.fromExplore) return 'explore';
  if (options.fromCompletedModule) return 'completed';
  return options.fromDashboard ? 'dashboard' : 'default';
}
