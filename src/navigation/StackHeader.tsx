import type { StackHeaderProps } from '@react-navigation/stack';
import { SafeAreaInsetsContext, useSafeAreaInsets } from 'react-native-safe-area-context';

import { useLanguage } from '@/language/useLanguage';
import { PlatformUtils } from '@/platform/device/PlatformUtils';

import { rowOf } from './mainRoutes';
import type { MainRouteName } from './routes/MainRoute';

/** The header of a screen of the main stack, as its row describes it. */
export function StackHeader({ route, navigation, options, back }: StackHeaderProps) {
  useLanguage();
  const insets = useSafeAreaInsets();
  const { header, transition } = rowOf(route.name as MainRouteName);
  const hasScreenBelow = back !== undefined;
  // On iOS a modal screen is a sheet that begins below the status bar.
  const isSheet = transition === 'modal' && hasScreenBelow && PlatformUtils.isiOS();

  return (
    <SafeAreaInsetsContext value={isSheet ? { ...insets, top: 0 } : insets}>
      {header?.({ params: route.params ?? {}, navigation, hasScreenBelow, ownTitle: options.title })}
    </SafeAreaInsetsContext>
  );
}
