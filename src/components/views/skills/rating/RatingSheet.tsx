import { ScrollView } from 'react-native';

import { ModalBox, type ModalBoxProps } from '@/components/dialogs/ModalBox';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { SkillRatingStyles } from './SkillRatingStyles';

interface Props extends Pick<ModalBoxProps, 'ref' | 'children' | 'accessibilityLabel' | 'onClosed'> {
  /** Neither the back button nor the backdrop closes it. */
  isHeld?: boolean;
}

/** What the rating sheets stand in. It scrolls only where the window is too low for its content. */
export function RatingSheet({ isHeld = false, children, ...box }: Props) {
  return (
    <ModalBox
      {...box}
      position="bottom"
      backdropColor={CurrentTheme.Theme.ICON_BACKGROUND_COLOR}
      backdropOpacity={0.2}
      backButtonClose={!isHeld}
      backdropPressToClose={!isHeld}
      style={SkillRatingStyles.modalStyles}
    >
      <ScrollView bounces={false}>{children}</ScrollView>
    </ModalBox>
  );
}
