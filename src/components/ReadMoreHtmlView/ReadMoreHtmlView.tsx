import { useRef, useState } from 'react';
import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';

import { AppAlert } from '@/components/dialogs/AppAlert';
import type { ModalHandle } from '@/components/dialogs/ModalBox';
import { HtmlText } from '@/components/HtmlText/HtmlText';
import { AppView } from '@/components/motion/AppView';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { texts } from '@/language/texts';
import { visibleAnywhere } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { previewLimitsOf } from './previewLimitsOf';
import { WholeTextModal } from './WholeTextModal';

interface Props {
  children: string;
  /** Of plain text. HTML gets three. */
  numberOfLines: number;
  isHtml?: boolean;
  type?: TextType;
  /** Its colour, size and alignment count. */
  textStyle?: StyleProp<TextStyle>;
  /** Stands above the whole text. */
  viewMoreTitle?: string;
}

/** The start of a text. "Read More" never moves the page: it opens the whole text above it. */
export function ReadMoreHtmlView(props: Props) {
  const { children: text, numberOfLines, isHtml = false, type = TextType.SNORMAL } = props;
  const title = props.viewMoreTitle || texts().common.readMore;
  const modal = useRef<ModalHandle>(null);
  const [isCut, setIsCut] = useState(false);
  const limits = previewLimitsOf(text, isHtml, numberOfLines);

  function onPressMore() {
    if (isHtml) modal.current?.open();
    else AppAlert.show({ title, message: text, isCancelable: true });
  }

  return (
    <AppView animate animation="fadeIn" duration={250} easing="ease-in-out">
      <HtmlText
        {...limits}
        html={isHtml ? text : asHtml(text)}
        type={type}
        textStyle={StyleSheet.flatten([isHtml && styles.html, props.textStyle])}
        hidePictures
        hideReadMore
        onCutChange={setIsCut}
      />
      {limits && isCut && (
        <AppTouchable touchableNeutral hitSlop={HIT_SLOP} style={styles.link} onPress={onPressMore}>
          <AppText type={TextType.SNORMAL} style={styles.linkText}>
            {texts().common.readMore}
          </AppText>
        </AppTouchable>
      )}
      {isHtml && <WholeTextModal ref={modal} title={title} html={text} />}
    </AppView>
  );
}

const asHtml = (text: string) =>
  text.replaceAll('&', '&amp;').replaceAll('<', '&lt;').replaceAll('\n', '<br>');

const HIT_SLOP = { top: 14, bottom: 14, left: 12, right: 12 };

const styles = AppStyleSheet.create({
  html: { color: CurrentTheme.Theme.TEXTCOLORTHREE },
  link: { alignSelf: 'flex-end', marginTop: 4, marginHorizontal: 8 },
  linkText: { color: visibleAnywhere(CurrentTheme.Theme.PRIMARYCOLOR) },
});
