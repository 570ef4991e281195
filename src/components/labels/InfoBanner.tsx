/*
 * Shows a glyph and a short text in one row, and keeps a modal box ready for the longer text.
 * `infoLong` decides whether the glyph can be pressed; a press opens the box through the `details`
 * ref, and the box's own button closes it through the same ref. The open state therefore lives in
 * the box, and the banner doesn't render again for it.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useRef } from 'react';
import { ScrollView, type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';

import { AppButton } from '@/components/buttons/AppButton';
import { ModalBox, type ModalHandle } from '@/components/dialogs/ModalBox';
import { Glyph } from '@/components/images/Glyph';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { hitSlopFor } from '@/components/touch/hitSlopFor';
import { texts } from '@/language/texts';
import { AppImages } from '@/theme/AppImages';
import { CurrentTheme } from '@/theme/CurrentTheme';

interface Props {
  infoShort: string;
  infoTitle?: string;
  /** With it, the glyph opens a box that says more. */
  infoLong?: string;
  textType?: TextType;
  textStyle?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
}

/**
 * A minimum, not a fixed height: a text that wraps makes the banner grow.
 */
const INFO_BANNER_HEIGHT = 30;

/** A line of information in a tinted box. */
export function InfoBanner(props: Props) {
  const { infoShort, infoTitle, infoLong, textType = TextType.SBOLD, textStyle, containerStyle } = props;
  // Null until the box is mounted, hence the `?.` at both calls. The ref isn't handed out, so
  // without `infoLong` the box is mounted but nothing can open it.
  const details = useRef<ModalHandle>(null);
  const glyph = <Glyph name={AppImages.information} size={18} color={Theme.PIIDATA_PROTECTION_INFO_ICON} />;

  // Both forms of the glyph use the same box style, so the text starts at the same place with or
  // without `infoLong`. The pressable one has no words of its own; its label is the title, or the
  // short text where there is no title. The `!!` keeps an empty title from being drawn as a bare
  // string outside a text element, which React Native doesn't allow.
  return (
    <View style={[styles.banner, containerStyle]}>
      {infoLong ? (
        <AppTouchable
          borderLessRipple
          aria-label={infoTitle ?? infoShort}
          hitSlop={hitSlopFor(GLYPH_BOX, GLYPH_BOX)}
          style={styles.glyph}
          onPress={() => details.current?.open()}
        >
          {glyph}
        </AppTouchable>
      ) : (
        <View style={styles.glyph}>{glyph}</View>
      )}
      <AppText type={textType} style={[styles.short, textStyle]}>
        {infoShort}
      </AppText>

      <ModalBox ref={details} accessibilityLabel={infoTitle} style={styles.box}>
        {!!infoTitle && (
          <LinearGradient colors={[Theme.GREY2, Theme.GREY6]} start={{ x: 0, y: 0 }} end={{ x: 1, y: 0 }}>
            <AppText role="heading" type={TextType.MBOLD} style={styles.title}>
              {infoTitle}
            </AppText>
          </LinearGradient>
        )}
        <ScrollView bounces={false} contentContainerStyle={styles.body}>
          <AppText style={styles.long}>{infoLong}</AppText>
        </ScrollView>
        <AppButton
          buttonNeutral
          title={texts().common.okay}
          containerStyle={styles.okay}
          onPress={() => details.current?.close()}
        />
      </ModalBox>
    </View>
  );
}

const { Theme } = CurrentTheme;
/**
 * The banner's minimum height less its border of 1 above and below: 30 - 2 = 28, so the glyph
 * fills a one-line banner without making it higher.
 */
const GLYPH_BOX = INFO_BANNER_HEIGHT - 2;

/**
 * The box stops at 80% of the height. Past that the scroll view shrinks, and the title and the
 * button stay in sight.
 */
const styles = AppStyleSheet.create({
  banner: {
    minHeight: INFO_BANNER_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    paddingStart: 4,
    paddingEnd: 8,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: Theme.PIIDATA_PROTECTION_BORDER,
    backgroundColor: Theme.PIIDATA_PROTECTION_BG,
  },
  glyph: { width: GLYPH_BOX, height: GLYPH_BOX, alignItems: 'center', justifyContent: 'center' },
  short: { flexShrink: 1, paddingVertical: 4, color: Theme.TEXTCOLORFIVE },
  box: { maxHeight: '80%', overflow: 'hidden' },
  title: { padding: 16, textAlign: 'center', color: Theme.TEXTCOLORFIVE },
  body: { padding: 16 },
  long: { color: Theme.TEXTCOLOR },
  okay: { minWidth: 120, marginBottom: 16, alignSelf: 'center' },
});
