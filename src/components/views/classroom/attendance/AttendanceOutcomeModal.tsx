import type { ReactNode } from 'react';
import { ScrollView, View } from 'react-native';

import { AppButton } from '@/components/buttons/AppButton';
import { ModalBox } from '@/components/dialogs/ModalBox';
import { modalShadow } from '@/components/dialogs/modalShadow';
import { SvgImage } from '@/components/images/SvgImage';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { EMPTY_VIEW_SVG_HEIGHT, EMPTY_VIEW_SVG_WIDTH } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { CurrentTheme } from '@/theme/CurrentTheme';
import type { IllustrationKey } from '@/theme/IllustrationNames';

interface Props {
  isOpen: boolean;
  illustration: IllustrationKey;
  text?: string;
  /** What belongs to the text. */
  children: ReactNode;
  buttons: { title: string; isMain?: boolean; onPress: () => void }[];
  onClosed: () => void;
}

/** How a scan ended. */
export function AttendanceOutcomeModal({ isOpen, illustration, text, children, buttons, onClosed }: Props) {
  return (
    <ModalBox
      isOpen={isOpen}
      backdropPressToClose={false}
      style={styles.box}
      accessibilityLabel={text}
      onClosed={onClosed}
    >
      <ScrollView style={styles.page} contentContainerStyle={styles.content} bounces={false}>
        <SvgImage source={illustration} width={EMPTY_VIEW_SVG_WIDTH} height={EMPTY_VIEW_SVG_HEIGHT} />
        {!!text && (
          <AppText type={TextType.MNORMAL} style={styles.text}>
            {text}
          </AppText>
        )}
        {children}
      </ScrollView>
      <View style={styles.buttons}>
        {buttons.map(({ title, isMain, onPress }) => (
          <AppButton
            key={title}
            buttonNeutral
            title={title}
            textType={TextType.SEMIBOLD}
            numberOfLines={2}
            containerStyle={isMain ? styles.button : [styles.button, styles.outlined]}
            textStyle={!isMain && styles.outlinedText}
            onPress={onPress}
          />
        ))}
      </View>
    </ModalBox>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  box: { ...modalShadow(), width: '85%', maxWidth: 400, borderRadius: 8, backgroundColor: Theme.WHITE },
  page: { flexGrow: 0, flexShrink: 1 },
  content: { alignItems: 'center', gap: 16, padding: 24 },
  text: { textAlign: 'center' },
  buttons: { flexDirection: 'row', gap: 12, paddingHorizontal: 24, paddingBottom: 24 },
  button: { flexGrow: 1, flexShrink: 1, flexBasis: 0, paddingHorizontal: 8 },
  outlined: { backgroundColor: Theme.WHITE, borderWidth: 1, borderColor: Theme.GREY5 },
  outlinedText: { color: Theme.TEXTCOLOR },
});
