import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';

import { HtmlText } from '@/components/HtmlText/HtmlText';
import { Picture } from '@/components/images/Picture';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { fontScale } from '@/components/text/fontScale';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { AppConfig } from '@/core/AppConfig';
import { textEnd } from '@/platform/direction/direction';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { getBannerImageUrl, getBannerText, MaxHeightOfBanner } from './getBanners';
import type { BannerActionConfig, LandingPageBanner } from './LandingPageBanner';

interface Props {
  banner: LandingPageBanner;
  /** What a screen reader calls a banner that is only a picture. */
  nameWithoutText: string;
  onPress: (action: BannerActionConfig) => void;
}

export function BannerPage({ banner, nameWithoutText, onPress }: Props) {
  const text = getBannerText(banner);
  const action = banner.actionConfig ?? {};
  const content = (
    <>
      <Picture source={{ uri: getBannerImageUrl(banner) }} style={styles.picture} />
      {!!text && <Caption text={text} />}
    </>
  );

  if (Object.keys(action).length === 0) return <View style={styles.page}>{content}</View>;
  return (
    <AppTouchable
      aria-label={text ? undefined : nameWithoutText}
      style={styles.page}
      onPress={() => onPress(action)}
    >
      {content}
    </AppTouchable>
  );
}

function Caption({ text }: { text: string }) {
  return (
    <LinearGradient
      colors={[Theme.TRANSPARENT, Theme.TRANSPARENT, Theme.DEFAULT]}
      locations={[0, 0.5 / Math.max(1, fontScale()), 1]}
      style={styles.shade}
    >
      {AppConfig.isRichText(text) ? (
        <HtmlText html={text} textStyle={richText} />
      ) : (
        <AppText type={TextType.MEDIUM} numberOfLines={2} style={styles.text}>
          {text}
        </AppText>
      )}
    </LinearGradient>
  );
}

const { Theme } = CurrentTheme;
const richText = { color: Theme.WHITE, ...textEnd };

const styles = AppStyleSheet.create({
  // The header's white buttons float over it: it has a colour until its picture has come, and when none does.
  page: { height: MaxHeightOfBanner, backgroundColor: Theme.NEUTRALCOLOR },
  picture: { width: '100%', height: MaxHeightOfBanner },
  shade: { ...StyleSheet.absoluteFill, justifyContent: 'flex-end', paddingHorizontal: 20, paddingBottom: 10 },
  text: { color: Theme.WHITE, textAlign: 'center' },
});
