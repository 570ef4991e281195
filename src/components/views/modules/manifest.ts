import type { Feature } from '@/navigation/slots';

export const modules: Feature = {
  widgets: {
    todo: () => (require('./MyTodoWidget') as typeof import('./MyTodoWidget')).MyTodoWidget,
  },
};
