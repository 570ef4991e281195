import { StyleSheet, View } from 'react-native';

import { Glyph } from '@/components/images/Glyph';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { Utils } from '@/core/Utils';
import { texts } from '@/language/texts';
import { AppImages } from '@/theme/AppImages';
import { CurrentTheme } from '@/theme/CurrentTheme';

/** Lies over a card that isn't open yet, and takes its touches. */
export function LockVeil() {
  return (
    <View style={[StyleSheet.absoluteFill, styles.veil]}>
      <View style={styles.circle}>
        <Glyph
          name={AppImages.lockSVG}
          size={22}
          color={Theme.ALERT}
          accessibilityLabel={Utils.capitalizeFirstLetter(texts().common.lockedText)}
        />
      </View>
    </View>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  veil: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 3,
    backgroundColor: Theme.DASHBOARD_GRADIENT,
  },
  circle: {
    width: 40,
    height: 40,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Theme.WHITE,
  },
});
