import { useRef } from 'react';
import { View } from 'react-native';

import { CloseButton } from '@/components/dialogs/CloseButton';
import { DynamicHeightModalView } from '@/components/dialogs/DynamicHeightModalView';
import type { ModalHandle } from '@/components/dialogs/ModalBox';
import { HtmlText, type HtmlTextProps } from '@/components/HtmlText/HtmlText';
import { Glyph } from '@/components/images/Glyph';
import { RichTextView } from '@/components/RichTextView/RichTextView';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { TOUCH_TARGET } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { AppConfig } from '@/core/AppConfig';
import { parseObject } from '@/core/base/json';
import { texts } from '@/language/texts';
import { AppImages } from '@/theme/AppImages';
import { brandOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { FramedPicture } from './FramedPicture';

/** What the authors' editor stores for a field that was left empty. */
const EMPTY_HTML = '<p><br></p>';

interface Props {
  /** HTML, blocks as JSON, or plain text. */
  text: string;
  onShowFullScreenImage: (address: string) => void;
}

/** The button "View Explanation" and its sheet; nothing where the question has none. */
export function Explanation({ text, onShowFullScreenImage }: Props) {
  const sheet = useRef<ModalHandle>(null);
  const askedPicture = useRef<string>(undefined);
  if (!text || text === EMPTY_HTML) return null;

  const { viewExplanation, explanation } = texts().activity.quiz;
  const close = () => sheet.current?.close();

  // iOS shows one modal at a time, so the picture waits until the sheet is gone.
  function askForPicture(address: string) {
    askedPicture.current = address;
    close();
  }
  function onClosed() {
    if (askedPicture.current) onShowFullScreenImage(askedPicture.current);
    askedPicture.current = undefined;
  }

  const renderPicture: HtmlTextProps['renderPicture'] = ({ url, alt }) => (
    <FramedPicture url={url} alt={alt} onShowFullScreen={askForPicture} />
  );
  // Blocks that say "a < b and c > d" look like HTML too.
  const isHtml = AppConfig.isRichText(text) && !parseObject(text);

  return (
    <>
      <AppTouchable touchableNeutral style={styles.button} onPress={() => sheet.current?.open()}>
        <Glyph name={AppImages.information} size={18} color={linkColor} />
        <AppText type={TextType.BOLD} style={styles.buttonText}>
          {viewExplanation}
        </AppText>
      </AppTouchable>
      <DynamicHeightModalView
        ref={sheet}
        modalProps={{
          backdropColor: Theme.BLACK,
          backdropOpacity: 0.3,
          accessibilityLabel: explanation,
          onClosed,
        }}
        renderHeader={() => (
          <View style={styles.header}>
            <AppText role="heading" type={TextType.MBOLD} style={styles.title}>
              {explanation}
            </AppText>
            <CloseButton size={16} onPress={close} />
          </View>
        )}
      >
        {isHtml ? (
          <HtmlText html={text} renderPicture={renderPicture} style={styles.text} />
        ) : (
          <RichTextView content={text} renderPicture={renderPicture} style={styles.text} />
        )}
      </DynamicHeightModalView>
    </>
  );
}

const { Theme } = CurrentTheme;
const linkColor = brandOn(Theme.WHITE);

const styles = AppStyleSheet.create({
  button: {
    minHeight: TOUCH_TARGET,
    flexDirection: 'row',
    alignSelf: 'center',
    alignItems: 'center',
    gap: 8,
    marginTop: 4,
    paddingHorizontal: 16,
  },
  buttonText: { flexShrink: 1, color: linkColor },
  header: { flexDirection: 'row', alignItems: 'center', paddingTop: 8, paddingStart: 16, paddingEnd: 4 },
  title: { flex: 1, color: Theme.BLACK2 },
  text: { paddingHorizontal: 16, paddingBottom: 24 },
});
