import { SafeAreaView } from 'react-native-safe-area-context';

import { AppButton, ButtonTypes } from '@/components/buttons/AppButton';
import { buttonColors } from '@/components/buttons/buttonColors';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { TextType } from '@/components/text/AppText';

interface Props {
  title: string;
  height: number;
  disabled?: boolean;
  onPress: () => void;
}

/** Across the foot of a screen. Its colour runs on under the system's bar. */
export function FootButton({ height, ...button }: Props) {
  const { box } = buttonColors(button.disabled ? 'disabled' : ButtonTypes.SUCCESS);
  return (
    <SafeAreaView edges={['bottom']} style={{ backgroundColor: box }}>
      <AppButton
        {...button}
        buttonNeutral
        type={ButtonTypes.SUCCESS}
        textType={TextType.BOLD}
        numberOfLines={2}
        containerStyle={[styles.button, { minHeight: height }]}
      />
    </SafeAreaView>
  );
}

const styles = AppStyleSheet.create({ button: { ...CommonStyles.hideShadow, borderRadius: 0 } });
