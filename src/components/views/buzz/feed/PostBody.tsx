import { View } from 'react-native';

import { HtmlText } from '@/components/HtmlText/HtmlText';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { WebPage } from '@/components/webpage/WebPage';
import { AppConfig } from '@/core/AppConfig';
import { CurrentTheme } from '@/theme/CurrentTheme';

interface Props {
  content: string;
  /** The whole text, which can be selected. */
  showAll: boolean;
  /** Presses on an embedded page go to the card around it. */
  isFrameUntouchable: boolean;
}

const FEED_LINES = 3;

/** What somebody has written: plain text, or HTML from another app, of which no script is left. */
export function PostBody({ content, showAll, isFrameUntouchable }: Props) {
  if (!content.trim()) return null;

  const type = showAll ? TextType.NORMAL : TextType.SNORMAL;
  if (AppConfig.isRichText(content)) {
    const isUntouchable = isFrameUntouchable && /<iframe/i.test(content);
    return (
      <View style={isUntouchable && styles.untouchable}>
        <HtmlText hidePictures html={content} type={type} textStyle={quiet} renderFrame={renderFrame} />
      </View>
    );
  }
  return (
    <AppText
      linkify
      selectable={showAll}
      numberOfLines={showAll ? undefined : FEED_LINES}
      type={type}
      style={quiet}
    >
      {content}
    </AppText>
  );
}

/** An address out of a post: the page is shown, and neither heard nor answered. */
const renderFrame = (url: string) => (
  <View style={styles.frame}>
    <WebPage url={url} title={url} trustedOrigins={NOBODY} />
  </View>
);

const NOBODY: string[] = [];
const quiet = { color: CurrentTheme.Theme.TEXTCOLORTHREE };

const styles = AppStyleSheet.create({
  untouchable: { pointerEvents: 'none' },
  frame: { width: '100%', aspectRatio: 16 / 9 },
});
