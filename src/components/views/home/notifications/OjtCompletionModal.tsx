import { ScrollView, View } from 'react-native';

import { AppButton } from '@/components/buttons/AppButton';
import { AppModal } from '@/components/dialogs/AppModal';
import { CloseButton } from '@/components/dialogs/CloseButton';
import type { ModalRef } from '@/components/dialogs/ModalBox';
import { SvgImage } from '@/components/images/SvgImage';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { BACKDROP_COLOR, popUpStyles } from '@/components/views/home/popups/popUpStyles';
import { DateUtils } from '@/core/base/DateUtils';
import { twoDecimals } from '@/core/base/twoDecimals';
import { navigateTo, type Navigator } from '@/core/navigateTo';
import { texts } from '@/language/texts';
import { CurrentTheme } from '@/theme/CurrentTheme';
import { IllustrationNames } from '@/theme/IllustrationNames';

export interface CompletedOjt {
  ojtName?: string;
  conductedBy?: string;
  conductedOn?: string;
  /** Only for a training that is graded. */
  result?: string | null;
  score?: number | null;
}

interface Props {
  ref: ModalRef;
  ojt: CompletedOjt;
  navigation: Navigator;
  /** Asks the host to close it. */
  onClose: () => void;
}

/** How an on-the-job training has ended for the one who took it. */
export function OjtCompletionModal({ ref, ojt, navigation, onClose }: Props) {
  const { ojtName, conductedBy, conductedOn, result, score } = ojt;
  const { ojt: words, metrics, activity, peopleAnalytics } = texts();
  const hasFailed = !!result && String(result).toLowerCase() !== 'pass';
  const title = hasFailed ? words.ojtCompleted : words.congratulationsText;
  const color = hasFailed ? Theme.ALERT : Theme.SUCCESS;

  function viewDetails() {
    navigateTo(navigation, 'OJT_HISTORY', { isHistory: true, ojtType: 'TAKE' });
    onClose();
  }

  return (
    <AppModal
      ref={ref}
      backButtonClose
      accessibilityLabel={title}
      backdropColor={BACKDROP_COLOR}
      style={[popUpStyles.smallBox, styles.box]}
    >
      <ScrollView bounces={false} contentContainerStyle={styles.content}>
        <AppText role="heading" type={TextType.LBOLD} style={[popUpStyles.title, styles.title]}>
          {title}
        </AppText>
        <SvgImage source={IllustrationNames.ojtCompletedSmall} />
        {!!result && (
          <View style={styles.figures}>
            <Figure label={metrics.score} value={`${twoDecimals(score)}%`} color={color} />
            <View style={styles.divider} />
            <Figure
              label={activity.quiz.resultHeading}
              value={hasFailed ? peopleAnalytics.fail : peopleAnalytics.pass}
              color={color}
            />
          </View>
        )}
        <View>
          <Fact label={words.conductedBy} value={conductedBy} />
          <Fact
            label={words.conductedOn}
            value={conductedOn && DateUtils.formatDate(conductedOn, 'MMM DD, YYYY')}
          />
        </View>
        <View>
          <AppText style={popUpStyles.centred}>
            {hasFailed ? words.youHaveCompleted : words.youHaveSuccessfullyCompleted}
          </AppText>
          {!!ojtName && (
            <AppText type={TextType.LBOLD} style={[popUpStyles.title, popUpStyles.centred]}>
              {`"${ojtName}"`}
            </AppText>
          )}
        </View>
      </ScrollView>
      <AppButton buttonNeutral title={peopleAnalytics.viewDetails} onPress={viewDetails} />
      <CloseButton size={15} color={Theme.BLACK} style={styles.close} onPress={onClose} />
    </AppModal>
  );
}

function Figure({ label, value, color }: { label: string; value: string; color: string }) {
  return (
    <View accessible style={styles.figure}>
      <AppText style={styles.label}>{label}</AppText>
      <AppText uppercase type={TextType.XXXLBOLD} style={[popUpStyles.centred, { color }]}>
        {value}
      </AppText>
    </View>
  );
}

function Fact({ label, value }: { label: string; value?: string }) {
  if (!value) return null;
  return (
    <AppText style={styles.label}>
      {`${label}: `}
      <AppText type={TextType.SEMIBOLD} style={popUpStyles.title}>
        {value}
      </AppText>
    </AppText>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  box: { width: '90%', maxHeight: '90%' },
  content: { alignItems: 'center', gap: 16 },
  title: { marginHorizontal: 24, textAlign: 'center' },
  figures: { alignSelf: 'stretch', flexDirection: 'row' },
  figure: { flex: 1 },
  divider: { width: 1, backgroundColor: Theme.NOTIFICATIONBORDER },
  label: { textAlign: 'center', color: Theme.NEUTRALCOLOR },
  close: { position: 'absolute', top: 4, end: 4 },
});
