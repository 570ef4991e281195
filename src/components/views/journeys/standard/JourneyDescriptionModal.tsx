import { ScrollView, View } from 'react-native';

import { AppModal } from '@/components/dialogs/AppModal';
import { CloseButton } from '@/components/dialogs/CloseButton';
import type { ModalRef } from '@/components/dialogs/ModalBox';
import { HtmlText } from '@/components/HtmlText/HtmlText';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles, TOUCH_TARGET } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { texts } from '@/language/texts';
import { whiteIfVisibleOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

interface Props {
  ref: ModalRef;
  description: string;
}

/** What a journey is about, in its maker's own words. */
export function JourneyDescriptionModal({ ref, description }: Props) {
  const title = texts().module.moduleDescription;

  return (
    <AppModal
      ref={ref}
      backButtonClose
      backdropColor={Theme.BLACK}
      accessibilityLabel={title}
      style={styles.box}
    >
      <View style={styles.bar}>
        <AppText
          role="heading"
          type={TextType.BOLD}
          numberOfLines={1}
          style={[CommonStyles.flex, styles.title]}
        >
          {title}
        </AppText>
        <CloseButton size={16} color={onBrand} onPress={() => ref.current?.close()} />
      </View>
      <ScrollView bounces={false} contentContainerStyle={styles.text}>
        <HtmlText hidePictures html={description} />
      </ScrollView>
    </AppModal>
  );
}

const { Theme } = CurrentTheme;
const onBrand = whiteIfVisibleOn(Theme.PRIMARYCOLOR);

const styles = AppStyleSheet.create({
  box: { maxWidth: 480, maxHeight: '77%', borderRadius: 6, overflow: 'hidden' },
  bar: {
    minHeight: TOUCH_TARGET,
    flexDirection: 'row',
    alignItems: 'center',
    paddingStart: 16,
    backgroundColor: Theme.PRIMARYCOLOR,
  },
  title: { color: onBrand },
  text: { padding: 16 },
});
