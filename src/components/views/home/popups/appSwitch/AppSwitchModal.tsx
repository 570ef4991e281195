import { ScrollView, useWindowDimensions, View } from 'react-native';

import { AppButton } from '@/components/buttons/AppButton';
import { AppModal } from '@/components/dialogs/AppModal';
import { ChoiceButtons } from '@/components/dialogs/ChoiceButtons';
import type { ModalRef } from '@/components/dialogs/ModalBox';
import { Picture } from '@/components/images/Picture';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { linesInLargeFont } from '@/components/text/fontScale';
import { BulletLine } from '@/components/views/home/popups/BulletLine';
import { BACKDROP_COLOR, popUpStyles } from '@/components/views/home/popups/popUpStyles';
import { texts } from '@/language/texts';
import { AppImages } from '@/theme/AppImages';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { getDateDiff, switchDateText } from './switchDate';

interface Props {
  ref: ModalRef;
  onReminder: () => void;
  onDownload: () => void;
}

const BENEFITS = [
  { text: 'security', picture: 'shield', color: 'SECURITY_BG' },
  { text: 'experience', picture: 'medalRibbonStar', color: 'EXPERIENCE_BG' },
  { text: 'features', picture: 'moreFeatures', color: 'FEATURES_BG' },
] as const;

const STEPS = ['download', 'install', 'wait', 'open', 'login'] as const;

/** Announces the day from which the maker's app takes this edition's place. Closing it by back reports nothing. */
export function AppSwitchModal({ ref, onReminder, onDownload }: Props) {
  const own = texts().common.appSwitchModal;
  const { height } = useWindowDimensions();
  const download = { title: own.downloadApp, onPress: () => onDownload() };

  return (
    <AppModal
      ref={ref}
      accessibilityLabel={own.title}
      backButtonClose
      backdropColor={BACKDROP_COLOR}
      style={[popUpStyles.largeBox, { maxHeight: height * 0.85 }]}
    >
      <Picture
        source={AppImages.announcement}
        resizeMode="contain"
        style={[styles.announcement, { height: Math.min(height * 0.16, 150) }]}
      />
      <AppText
        role="heading"
        type={TextType.LBOLD}
        numberOfLines={2}
        style={[popUpStyles.title, popUpStyles.centred, styles.title]}
      >
        {own.title}
      </AppText>
      <ScrollView bounces={false} contentContainerStyle={styles.content}>
        <AppText numberOfLines={linesInLargeFont(3)} style={popUpStyles.centred}>
          {own.info1}
          <AppText type={TextType.BOLD}>{switchDateText()}</AppText>
          {own.info2}
          <AppText type={TextType.BOLD}>Tovrin</AppText>
        </AppText>
        <View style={styles.benefits}>
          <AppText type={TextType.BOLD} style={popUpStyles.centred}>
            {own.makeTheSwitch}
          </AppText>
          {BENEFITS.map(({ text, picture, color }) => (
            <View key={text} style={styles.benefit}>
              <View style={[styles.square, { backgroundColor: Theme[color] }]}>
                <Picture source={AppImages[picture]} resizeMode="contain" style={styles.symbol} />
              </View>
              <AppText style={styles.benefitText}>{own[text]}</AppText>
            </View>
          ))}
        </View>
        <View style={styles.steps}>
          <AppText type={TextType.SBOLD}>{own.steps}</AppText>
          {STEPS.map((step) => (
            <BulletLine key={step} text={own[step]} />
          ))}
        </View>
      </ScrollView>
      <View style={popUpStyles.footer}>
        {getDateDiff() > 0 ? (
          <ChoiceButtons
            textType={TextType.SBOLD}
            negative={{ title: own.remindMe, onPress: () => onReminder() }}
            positive={download}
          />
        ) : (
          <AppButton buttonNeutral {...download} />
        )}
      </View>
    </AppModal>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  announcement: { aspectRatio: 1, alignSelf: 'center', marginTop: 16 },
  title: { marginHorizontal: 16, marginVertical: 8 },
  content: { paddingHorizontal: 16, paddingBottom: 16, gap: 16 },
  benefits: { gap: 8 },
  benefit: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  square: { padding: 8, borderRadius: 8 },
  symbol: { width: 20, height: 20 },
  benefitText: { flex: 1 },
  steps: { padding: 12, gap: 4, borderRadius: 8, backgroundColor: Theme.GREY6 },
});
