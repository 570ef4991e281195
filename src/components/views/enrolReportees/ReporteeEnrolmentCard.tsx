import { memo } from 'react';
import { View } from 'react-native';

import { AppButton } from '@/components/buttons/AppButton';
import { SvgImage } from '@/components/images/SvgImage';
import { outlines } from '@/components/skeletons/outlines';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { texts } from '@/language/texts';
import { CurrentTheme } from '@/theme/CurrentTheme';
import { IllustrationNames } from '@/theme/IllustrationNames';

import { peopleFields } from './peopleFields';
import { isEnrolled, type ShownReportee } from './reporteeRules';

interface Props {
  reportee: ShownReportee;
  isForBatch: boolean;
  isBusy: boolean;
  onEnroll: (reportee: ShownReportee) => void;
}

export const ReporteeEnrolmentCard = memo(function ReporteeEnrolmentCard(props: Props) {
  const { reportee, isForBatch, isBusy, onEnroll } = props;
  const obstacle = obstacleOf(reportee, isForBatch);
  const title = texts().common.enroll;
  return (
    <View style={[outlines.card, outlines.place, styles.card]}>
      {peopleFields().map(({ key, name }) => (
        <View key={key} style={styles.line}>
          <AppText>
            <AppText type={TextType.BOLD} trimSpaces={false}>{`${name}: `}</AppText>
            {String(reportee[key] || '-')}
          </AppText>
        </View>
      ))}
      <View style={styles.footer}>
        {obstacle && <SvgImage source={IllustrationNames.circledExclamatory} width={20} height={20} />}
        <AppText type={TextType.SNORMAL} style={styles.obstacle}>
          {obstacle}
        </AppText>
        <AppButton
          buttonNeutral
          title={title}
          aria-label={`${title}: ${reportee.userFullName ?? reportee.userName ?? ''}`}
          textType={TextType.SEMIBOLD}
          disabled={!!obstacle}
          showSpinner={isBusy}
          containerStyle={styles.button}
          onPress={() => onEnroll(reportee)}
        />
      </View>
    </View>
  );
});

function obstacleOf(reportee: ShownReportee, isForBatch: boolean) {
  const { learnerAlreadyEnrolled, learnerAlreadyEnrolledToBatch, noAccess } = texts().module;
  if (isEnrolled(reportee)) return isForBatch ? learnerAlreadyEnrolledToBatch : learnerAlreadyEnrolled;
  return reportee.canEnroll ? undefined : noAccess;
}

const styles = AppStyleSheet.create({
  card: { paddingVertical: 8, paddingHorizontal: 16 },
  line: {
    paddingVertical: 8,
    borderBottomWidth: AppStyleSheet.hairlineWidth,
    borderBottomColor: CurrentTheme.Theme.PALEGREY,
  },
  footer: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingTop: 12, paddingBottom: 4 },
  obstacle: { flex: 1 },
  button: { minHeight: 40, minWidth: 100 },
});
