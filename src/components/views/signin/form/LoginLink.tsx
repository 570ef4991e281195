import type { StyleProp, TextStyle, ViewStyle } from 'react-native';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { TOUCH_TARGET } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { visibleAnywhere } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

export interface LinkLook {
  type?: TextType;
  oddSize?: boolean;
  text?: StyleProp<TextStyle>;
  row?: StyleProp<ViewStyle>;
}

interface Props {
  title: string;
  onPress: () => void;
  disabled?: boolean;
  look?: LinkLook;
  testID?: string;
}

/** A centred line under a form that leads to another way in. */
export function LoginLink({ title, onPress, disabled, look = {}, testID }: Props) {
  return (
    <AppTouchable
      touchableNeutral
      disabled={disabled}
      testID={testID}
      style={[styles.row, look.row]}
      onPress={() => onPress()}
    >
      <AppText type={look.type ?? TextType.SEMIBOLD} oddSize={look.oddSize} style={[styles.text, look.text]}>
        {title}
      </AppText>
    </AppTouchable>
  );
}

const styles = AppStyleSheet.create({
  row: { alignSelf: 'center', justifyContent: 'center', minHeight: TOUCH_TARGET, paddingHorizontal: 12 },
  text: {
    color: visibleAnywhere(CurrentTheme.Theme.PRIMARYCOLOR),
    textAlign: 'center',
  },
});
