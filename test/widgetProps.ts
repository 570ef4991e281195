import type { DashboardWidgetProps } from '@/navigation/slots';

import { fakeNavigator } from './navigator';

/** What the dashboard gives a widget, and the live list of what the widget opens. A test id is the bare id. */
export function widgetProps(widgetKey: string, extras?: object) {
  const { navigation, opened } = fakeNavigator();
  const props = {
    widgetKey,
    title: '',
    navigation,
    generateAutomationId: (id: unknown) => String(id),
    ...extras,
  };
  return { props: props as unknown as DashboardWidgetProps, opened };
}
