import { memo, useMemo, useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { AppConfig } from '@/core/AppConfig';
import { texts } from '@/language/texts';
import { visibleAnywhere } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { HtmlBlocksView } from './HtmlBlocksView';
import { HtmlLook } from './HtmlLook';
import { HtmlPreview } from './HtmlPreview';
import { previewOf } from './previewOf';

export interface HtmlTextProps extends HtmlLook {
  html: string | null | undefined;
  /** Shows only so many lines of its text, with "Read More" if there is more. Cheap enough for the rows of a list. */
  lines?: number;
  /** With `lines`: and at most so many letters. */
  letters?: number;
  /** In place of opening the text where it stands. */
  onReadMore?: () => void;
  /** For a card that opens as a whole. */
  hideReadMore?: boolean;
  /** Whether `lines` leaves something out, for a row with a control of its own in place of "Read More". */
  onCutChange?: (isCut: boolean) => void;
  hidePictures?: boolean;
  /** A colour that a span's parent names goes before the span's own. */
  spansTakeParentColor?: boolean;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** HTML from the server as native text in the theme's font. Scripts vanish; links are http, https, mailto or tel. */
export const HtmlText = memo(function HtmlText(props: HtmlTextProps) {
  const { lines, letters, hidePictures, spansTakeParentColor, onReadMore } = props;
  const html = props.html ?? '';
  // Not a flag: a row of a list is used again for another text, which must start closed.
  const [openHtml, setOpenHtml] = useState<string>();
  const isOpen = openHtml === html;

  const content = useMemo(() => {
    const { parseHtml } = require('./parseHtml') as typeof import('./parseHtml');
    const parse = (text: string) =>
      parseHtml(text, { hidePictures, spansTakeParentColor, baseUrl: AppConfig.getServerUrl() || undefined });
    if (!lines || isOpen) return { blocks: parse(html) };
    return { lines, preview: previewOf(html, lines, parse, letters) };
  }, [html, lines, letters, isOpen, hidePictures, spansTakeParentColor]);

  const readMore = !props.hideReadMore && (
    <TextButton text={texts().common.readMore} onPress={onReadMore ?? (() => setOpenHtml(html))} />
  );

  return (
    <HtmlLook value={props}>
      <View style={props.style} testID={props.testID}>
        {content.blocks ? (
          <HtmlBlocksView blocks={content.blocks} />
        ) : (
          <HtmlPreview {...content} more={readMore} onCutChange={props.onCutChange} />
        )}
        {isOpen && <TextButton text={texts().common.readLess} onPress={() => setOpenHtml(undefined)} />}
      </View>
    </HtmlLook>
  );
});

function TextButton({ text, onPress }: { text: string; onPress: () => void }) {
  return (
    <AppTouchable touchableNeutral hitSlop={HIT_SLOP} style={styles.button} onPress={() => onPress()}>
      <AppText type={TextType.SBOLD} style={styles.buttonText}>
        {text}
      </AppText>
    </AppTouchable>
  );
}

const HIT_SLOP = { top: 12, bottom: 16, left: 12, right: 12 };

const styles = AppStyleSheet.create({
  button: { alignSelf: 'flex-start', marginTop: 4 },
  buttonText: { color: visibleAnywhere(CurrentTheme.Theme.PRIMARYCOLOR) },
});
