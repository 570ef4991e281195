import { View } from 'react-native';

import { Glyph } from '@/components/images/Glyph';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { AppImages } from '@/theme/AppImages';
import { whiteIfVisibleOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

/** A small plus that follows a title. */
export const AddButton = ({ label, onPress }: { label: string; onPress: () => void }) => (
  <AppTouchable
    borderLessRipple
    aria-label={label}
    style={CommonStyles.topBarButtonContainer}
    onPress={onPress}
  >
    <View style={styles.disc}>
      <Glyph name={AppImages.addSVG} size={14} color={whiteIfVisibleOn(Theme.PRIMARYCOLOR)} />
    </View>
  </AppTouchable>
);

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  disc: { padding: 4, borderRadius: 11, backgroundColor: Theme.PRIMARYCOLOR },
});
