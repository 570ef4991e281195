import type { StackHeaderProps } from '@react-navigation/stack';

import { texts } from '@/language/texts';
import { AppImages } from '@/theme/AppImages';

import { HeaderButton, ScreenHeader } from './ScreenHeader';

/** The header of a stack's screen: the way back, and the title that the screen has set as an option. */
export function StackHeader({ navigation, options, back }: StackHeaderProps) {
  return (
    <ScreenHeader
      title={options.title}
      start={
        back && (
          <HeaderButton
            glyph={AppImages.backSVG}
            label={texts().common.backText}
            onPress={navigation.goBack}
          />
        )
      }
    />
  );
}
