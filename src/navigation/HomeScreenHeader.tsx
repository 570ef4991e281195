import type { BottomTabHeaderProps } from '@react-navigation/bottom-tabs';
import { DrawerActions } from '@react-navigation/native';

import { texts } from '@/language/texts';
import { AppImages } from '@/theme/AppImages';

import { HeaderButton, ScreenHeader } from './ScreenHeader';

/** The header of the screens behind the bottom tabs. */
export function HomeScreenHeader({ navigation, options }: BottomTabHeaderProps) {
  const openMenu = () => navigation.dispatch(DrawerActions.openDrawer());
  return (
    <ScreenHeader
      title={options.title}
      start={<HeaderButton glyph={AppImages.menuSVG} label={texts().drawer.menu} onPress={openMenu} />}
    />
  );
}
