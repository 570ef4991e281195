import { AppButton, type AppButtonProps } from '@/components/buttons/AppButton';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { TextType } from '@/components/text/AppText';
import { visibleAnywhere, whiteIfVisibleOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';
import type { GlyphName } from '@/theme/IconFontGlyphMap';

interface Props extends Pick<AppButtonProps, 'title' | 'onPress' | 'showSpinner'> {
  glyph?: GlyphName;
  /** The next step of the day; the others are outlined. */
  isMain?: boolean;
}

/** What a learner can do about their batch or one of its sessions. Several share a line, or take one each. */
export const ActionButton = ({ glyph, isMain, ...button }: Props) => (
  <AppButton
    {...button}
    buttonNeutral
    numberOfLines={2}
    textType={TextType.SEMIBOLD}
    image={glyph}
    fontIcon
    tintColor={isMain ? whiteIfVisibleOn(Theme.PRIMARYCOLOR) : color}
    containerStyle={isMain ? styles.button : [styles.button, styles.outlined]}
    textStyle={!isMain && { color }}
  />
);

const { Theme } = CurrentTheme;
// On a card, or on the page beneath one.
const color = visibleAnywhere(Theme.PRIMARYCOLOR);

const styles = AppStyleSheet.create({
  button: { flexGrow: 1, minWidth: '45%', paddingHorizontal: 12 },
  outlined: { backgroundColor: Theme.TRANSPARENT, borderWidth: 1, borderColor: color },
});
