import type { ComponentType } from 'react';

import type { BottomTabName } from '@/core/tables/bottomTabs';

import type { ScreenRoute } from './routeTable';
import { slots } from './slots';

// A slot has checked its screen's parameters; to a navigator all screens are alike.
export const screenOf = (route: ScreenRoute) => slots.routes[route]!() as ComponentType;
export const tabOf = (tab: BottomTabName) => slots.tabs[tab]!() as ComponentType;
