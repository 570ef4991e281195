import type { BottomTabScreenProps } from '@react-navigation/bottom-tabs';
import type { StackScreenProps } from '@react-navigation/stack';
import type { ComponentType } from 'react';

import { provideServices, type Services } from '@/core/services';
import type { ActivityType } from '@/core/tables/activityTypes';
import type { BottomTabName } from '@/core/tables/bottomTabs';
import type { DashboardWidgetKey } from '@/core/tables/dashboardWidgetKeys';
import type { HomeTabName } from '@/core/tables/homeTabs';
import type { RouteName } from '@/core/tables/routeNames';
import type { RouteParams } from '@/core/tables/routeParams';
import type { MaxedSingleWidgetViewKey } from '@/models/codes/maxedSingleWidgetViewKeys';

import type { DashboardWidgetProps } from './DashboardWidgetProps';
import type { ScreenRoute } from './routeTable';

export type { DashboardWidgetProps };
export type ScreenProps<Name extends RouteName> = StackScreenProps<RouteParams, Name>;
export type TabProps<Name extends BottomTabName> = BottomTabScreenProps<RouteParams, Name>;

/**
 * The props of each piece: a component that a host shows from a feature it may not import. The host declares it
 * beside its own code, and draws it with `Piece`:
 *
 *     declare module '@/navigation/slots' {
 *       interface DeclaredPieces { LiveModuleItem: { module: LearnerModule } }
 *     }
 */
// eslint-disable-next-line @typescript-eslint/no-empty-object-type -- the hosts fill it
export interface DeclaredPieces {}

/**
 * Keys and props of `homeTabs`, `signInForms`, `fullScreenWidgets` and `players`, each declared by its host:
 *
 *     declare module '@/navigation/slots' {
 *       interface DeclaredSlots { players: Record<ActivityType, PlayerProps> }
 *     }
 */
// eslint-disable-next-line @typescript-eslint/no-empty-object-type -- the hosts fill it
export interface DeclaredSlots {}

/** A kind whose host has declared nothing hands over no props. */
type Declared<Kind, Key extends PropertyKey> = Kind extends keyof DeclaredSlots
  ? DeclaredSlots[Kind]
  : Record<Key, object>;

/** Under each key a function that gives the component, and loads its code when first called. */
type Loaders<PropsByKey> = { [Key in keyof PropsByKey]?: () => ComponentType<PropsByKey[Key]> };

interface Slots {
  /** Screens of the root stack and of the main stack. */
  routes: Loaders<{ [Name in ScreenRoute]: ScreenProps<Name> }>;
  tabs: Loaders<{ [Name in BottomTabName]: TabProps<Name> }>;
  /** Read by `widgetOf`. */
  widgets: Loaders<Record<DashboardWidgetKey, DashboardWidgetProps>>;
  homeTabs: Loaders<Declared<'homeTabs', HomeTabName>>;
  /** By the edition's environment name. */
  signInForms: Loaders<Declared<'signInForms', string>>;
  fullScreenWidgets: Loaders<Declared<'fullScreenWidgets', MaxedSingleWidgetViewKey>>;
  players: Loaders<Declared<'players', ActivityType>>;
  pieces: Loaders<DeclaredPieces>;
}

export type SlotKind = keyof Slots;

/** What a feature's `manifest.ts` fills. */
export interface Feature extends Partial<Slots> {
  services?: Partial<Services>;
}

/** Hosts read their slots here and never import a feature. Every route and tab is filled; of the others, some are not. */
export const slots: Slots = {
  routes: {},
  tabs: {},
  widgets: {},
  homeTabs: {},
  signInForms: {},
  fullScreenWidgets: {},
  players: {},
  pieces: {},
};

export const SLOT_KINDS = Object.keys(slots) as SlotKind[];

export function fillSlots(features: Feature[]) {
  for (const feature of features) {
    for (const kind of SLOT_KINDS) Object.assign(slots[kind], feature[kind]);
    provideServices(feature.services ?? {});
  }
}
