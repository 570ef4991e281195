import type { BottomTabScreenProps } from '@react-navigation/bottom-tabs';
import type { StackScreenProps } from '@react-navigation/stack';
import type { ComponentType } from 'react';

import type { Navigator } from '@/core/navigateTo';
import { provideServices, type Services } from '@/core/services';
import type { BottomTabName } from '@/core/tables/bottomTabs';
import type { DashboardWidgetKey } from '@/core/tables/dashboardWidgetKeys';
import type { RouteName } from '@/core/tables/routeNames';
import type { RouteParams } from '@/core/tables/routeParams';

import type { ScreenRoute } from './routeTable';

export type ScreenProps<Name extends RouteName> = StackScreenProps<RouteParams, Name>;
export type TabProps<Name extends BottomTabName> = BottomTabScreenProps<RouteParams, Name>;

export interface DashboardWidgetProps {
  /** In the learner's language; empty where the organisation leaves the title to the widget. */
  title: string;
  navigation: Navigator;
}

/** Gives the component, and loads its code when first called. */
type Loader<Props> = () => ComponentType<Props>;

interface Slots {
  /** Screens of the root stack and of the main stack. */
  routes: { [Name in ScreenRoute]?: Loader<ScreenProps<Name>> };
  tabs: { [Name in BottomTabName]?: Loader<TabProps<Name>> };
  widgets: { [Key in DashboardWidgetKey]?: Loader<DashboardWidgetProps> };
}

/** What a feature's `manifest.ts` fills. */
export interface Feature extends Partial<Slots> {
  services?: Partial<Services>;
}

/** Hosts read their slots here and never import a feature. An empty slot is legal. */
export const slots: Slots = { routes: {}, tabs: {}, widgets: {} };

export function fillSlots(features: Feature[]) {
  for (const { routes, tabs, widgets, services = {} } of features) {
    Object.assign(slots.routes, routes);
    Object.assign(slots.tabs, tabs);
    Object.assign(slots.widgets, widgets);
    provideServices(services);
  }
}
