import { ScrollView, useWindowDimensions, View } from 'react-native';

import { CloseButton } from '@/components/dialogs/CloseButton';
import { ModalBox, type ModalRef } from '@/components/dialogs/ModalBox';
import { HtmlText } from '@/components/HtmlText/HtmlText';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { commonHeaderTintColor } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { CurrentTheme } from '@/theme/CurrentTheme';

interface Props {
  ref: ModalRef;
  title: string;
  html: string;
}

export function WholeTextModal({ ref, title, html }: Props) {
  const { width, height } = useWindowDimensions();
  return (
    <ModalBox
      ref={ref}
      backdropPressToClose={false}
      accessibilityLabel={title}
      style={[styles.panel, { width: width - 40, maxHeight: height / 1.3 }]}
    >
      <View style={styles.header}>
        <AppText role="heading" type={TextType.BOLD} numberOfLines={1} style={styles.title}>
          {title}
        </AppText>
        <CloseButton size={18} color={commonHeaderTintColor} onPress={() => ref.current?.close()} />
      </View>
      <ScrollView bounces={false} contentContainerStyle={styles.body}>
        <HtmlText html={html} type={TextType.SNORMAL} textStyle={styles.text} hidePictures />
      </ScrollView>
    </ModalBox>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  panel: { borderRadius: 10, overflow: 'hidden' },
  header: {
    minHeight: 45,
    flexDirection: 'row',
    alignItems: 'center',
    paddingStart: 20,
    paddingEnd: 2,
    backgroundColor: Theme.PRIMARYCOLOR,
  },
  title: { flex: 1, color: commonHeaderTintColor },
  body: { padding: 20 },
  text: { color: Theme.TEXTCOLORTHREE },
});
