import { View } from 'react-native';

import { Glyph } from '@/components/images/Glyph';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { TOUCH_TARGET } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { texts } from '@/language/texts';
import { AppImages } from '@/theme/AppImages';
import { whiteIfVisibleOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

interface Props {
  address: string;
  disabled: boolean;
  onEdit: () => void;
}

/** The chosen organisation's address on the brand's band, and the way to another. */
export function AddressBar({ address, disabled, onEdit }: Props) {
  return (
    <View style={styles.bar}>
      <AppText type={TextType.SEMIBOLD} numberOfLines={1} ellipsizeMode="middle" style={styles.address}>
        {address}
      </AppText>
      <AppTouchable
        testID="change-organization"
        aria-label={texts().common.edit}
        borderLessRipple
        disabled={disabled}
        style={styles.edit}
        onPress={onEdit}
      >
        <Glyph name={AppImages.editSVG} size={20} color={color} />
      </AppTouchable>
    </View>
  );
}

const color = whiteIfVisibleOn(CurrentTheme.Theme.PRIMARYCOLOR);

const styles = AppStyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', maxWidth: '100%', marginTop: 8, paddingHorizontal: 16 },
  address: { flexShrink: 1, marginStart: 12, color, writingDirection: 'ltr' },
  edit: { width: TOUCH_TARGET, height: TOUCH_TARGET, alignItems: 'center', justifyContent: 'center' },
});
