import { View } from 'react-native';

import { AppButton } from '@/components/buttons/AppButton';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { EnrollActionButton } from '@/components/views/modules/cards/EnrollActionButton';
import { texts } from '@/language/texts';
import type { LearnerModule } from '@/models/module/LearnerModule';
import type { EnrollStatus } from '@/models/module/ModuleDetailsViewContext';
import { brandOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

import type { BottomAction, EnrolmentRow } from './bottomActionOf';

interface Props {
  action: BottomAction;
  module: LearnerModule;
  enrollStatus: EnrollStatus;
  /** A press waits for the server. */
  isBusy: boolean;
  /** The whole record is on its way, and neither button works without it. */
  isAwaited: boolean;
  presses: Record<NonNullable<EnrolmentRow['press']> | 'reportees', () => void>;
}

export function BottomActionBar({ action, module, enrollStatus, isBusy, isAwaited, presses }: Props) {
  const words = texts().module;
  const reportees = (
    <AppButton
      buttonNeutral
      title={words.enrollReportees}
      numberOfLines={2}
      textType={TextType.MBOLD}
      textStyle={styles.reporteesTitle}
      containerStyle={[styles.button, styles.reportees, action.kind === 'enrolment' && styles.rowHigh]}
      showSpinner={isAwaited}
      onPress={() => presses.reportees()}
    />
  );

  switch (action.kind) {
    case 'nothing':
      return null;
    case 'author':
      return <Band text={words.myModuleAsLearner} />;
    case 'expired':
      return <Band text={words.moduleExpiredMessage} />;
    case 'reportees':
      return reportees;
    case 'enrolment':
      return (
        <View>
          {action.warnsOfFee && <Band text={words.paidCourseWarning} color={Theme.ALERT} />}
          <View style={CommonStyles.flexRow}>
            {action.otherHalf && (
              <View style={CommonStyles.flex}>{action.otherHalf === 'reportees' && reportees}</View>
            )}
            <View style={CommonStyles.flex}>
              <EnrollActionButton
                partnerId={module.moocPartnerId}
                enrollStatus={enrollStatus}
                moduleData={module}
                showSpinner={isBusy || isAwaited}
                textType={TextType.MBOLD}
                containerStyle={[styles.button, styles.rowHigh]}
                clickMethod={action.press && presses[action.press]}
              />
            </View>
          </View>
        </View>
      );
  }
}

function Band({ text, color = Theme.TEXTCOLOR }: { text: string; color?: string }) {
  return (
    <View style={styles.band}>
      <AppText type={TextType.SEMIBOLD} style={[styles.bandText, { color }]}>
        {text}
      </AppText>
    </View>
  );
}

const { Theme } = CurrentTheme;
const brand = brandOn(Theme.WHITE);

const styles = AppStyleSheet.create({
  button: { minHeight: 46, paddingHorizontal: 8, borderRadius: 0, boxShadow: 'none' },
  rowHigh: { flexGrow: 1 },
  reportees: { borderWidth: 1, borderColor: brand, backgroundColor: Theme.WHITE },
  reporteesTitle: { color: brand },
  band: {
    minHeight: 50,
    justifyContent: 'center',
    paddingHorizontal: 16,
    paddingVertical: 8,
    backgroundColor: Theme.GREY6,
  },
  bandText: { textAlign: 'center' },
});
