import { memo } from 'react';
import { View } from 'react-native';

import { AppLoader } from '@/components/motion/AppLoader';
import { outlines } from '@/components/skeletons/outlines';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { fontScale, linesInLargeFont } from '@/components/text/fontScale';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { hitSlopFor } from '@/components/touch/hitSlopFor';
import { texts } from '@/language/texts';
import type { ApprovalRequest } from '@/models/module/ApprovalWorkflowApi';
import { ApprovalWorkflowTypes } from '@/models/module/ApprovalWorkflowTypes';
import { textEnd } from '@/platform/direction/direction';
import { CurrentTheme } from '@/theme/CurrentTheme';

import type { OpenDetails } from './ApprovalRequestList';
import { approverCardItem } from './approvalRows';
import { DecisionButtons } from './DecisionButtons';
import type { Decision } from './useDecisions';

interface Props {
  module: ApprovalRequest;
  isLearner: boolean;
  isHistory: boolean;
  decision?: Decision;
  /** The panel that is being asked for. */
  openingType?: string;
  setModalDetails: OpenDetails;
  onApprove: (request: ApprovalRequest) => void;
  onDecline: (request: ApprovalRequest) => void;
}

export const ApprovalRequestCard = memo(function ApprovalRequestCard(props: Props) {
  const { module: request, isLearner, isHistory, openingType, setModalDetails } = props;
  // Beside each other, the longer words of a large font would break in the middle.
  const isStacked = fontScale() > 1.4;
  const valuePlace = [styles.value, !isStacked && CommonStyles.flex];
  return (
    <View style={[outlines.card, outlines.place, styles.card]}>
      {approverCardItem(request, isLearner, isHistory)
        .filter(({ shouldHide }) => !shouldHide)
        .map(({ label, value, onPressType }) => (
          <View key={label} style={!isStacked && styles.row}>
            <AppText style={[styles.label, !isStacked && styles.labelBeside]}>{label}</AppText>
            {onPressType ? (
              <AppTouchable
                hitSlop={hitSlopFor(20)}
                aria-label={value?.toString()}
                aria-busy={openingType === onPressType}
                style={valuePlace}
                onPress={() => setModalDetails(request, onPressType)}
              >
                <AppText type={TextType.SEMIBOLD} numberOfLines={linesInLargeFont(3)} style={styles.link}>
                  {value}
                </AppText>
                {openingType === onPressType && <AppLoader size="small" style={styles.spinner} />}
              </AppTouchable>
            ) : (
              <AppText numberOfLines={linesInLargeFont(3)} style={valuePlace}>
                {value}
              </AppText>
            )}
          </View>
        ))}
      {!isLearner && !isHistory && <Outcome {...props} />}
    </View>
  );
});

const { APPROVED } = ApprovalWorkflowTypes.APPROVAL_ACTION_TYPE;

function Outcome({ module: request, decision, onApprove, onDecline }: Props) {
  const { module, notification } = texts();
  if (decision && decision !== 'deciding') {
    const [text, color] =
      decision === APPROVED
        ? [notification.approvedText, Theme.APPROVED]
        : [notification.declinedText, Theme.ALERT];
    return (
      <AppText type={TextType.SEMIBOLD} style={[styles.outcome, { color }]}>
        {text}
      </AppText>
    );
  }
  const isDeciding = decision === 'deciding';
  const named = (title: string) => ({ title, 'aria-label': `${title}: ${request.userDisplayName ?? ''}` });
  return (
    <DecisionButtons
      secondary={{ ...named(module.decline), disabled: isDeciding, onPress: () => onDecline(request) }}
      primary={{ ...named(module.approve), showSpinner: isDeciding, onPress: () => onApprove(request) }}
    />
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  card: { gap: 8, padding: 16 },
  row: { flexDirection: 'row', gap: 12 },
  label: { color: Theme.NEUTRALCOLOR },
  labelBeside: { width: '45%' },
  value: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  link: { flexShrink: 1, color: Theme.APPROVAL_MODULE_HIGHLIGHT },
  spinner: { flexGrow: 0, flexShrink: 0, flexBasis: 'auto', backgroundColor: Theme.TRANSPARENT },
  outcome: textEnd,
});
