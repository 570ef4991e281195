import { AppButton, type AppButtonProps } from '@/components/buttons/AppButton';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { TextType } from '@/components/text/AppText';
import { whiteIfVisibleOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

export interface SignOnColors {
  box: string;
  title?: string;
}

interface Props extends Pick<AppButtonProps, 'textType' | 'textUppercase' | 'touchableStyle'> {
  title: string;
  onPress: () => unknown;
  colors?: SignOnColors;
  /** The least: the button grows rather than cut its label. */
  height?: number;
}

/** A button that leads to one of an edition's ways in. It stays active while a sign-in is under way. */
export function SignOnButton({
  onPress,
  colors = { box: Theme.PRIMARYCOLOR },
  height = 40,
  ...button
}: Props) {
  return (
    <AppButton
      buttonNeutral
      touchableNeutral
      textType={TextType.BOLD}
      numberOfLines={0}
      {...button}
      containerStyle={[
        { minHeight: height, backgroundColor: colors.box },
        colors.box === Theme.WHITE && styles.outlined,
      ]}
      textStyle={{ color: colors.title ?? whiteIfVisibleOn(colors.box) }}
      onPress={() => void onPress()}
    />
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  // The forms stand on white too.
  outlined: { borderWidth: 1, borderColor: Theme.GREY4 },
});
