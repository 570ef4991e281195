import { View } from 'react-native';

import { AppButton } from '@/components/buttons/AppButton';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { texts } from '@/language/texts';
import { AppImages } from '@/theme/AppImages';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { ActionButton } from '../sessions/ActionButton';
import { type BatchAction, labelText } from './batchActionOf';
import type { BatchPresses } from './BatchCard';

interface Props {
  action: BatchAction;
  isActionHidden: boolean;
  isBusy: boolean;
  isEnrolled: boolean;
  hasSessions: boolean;
  isOpen: boolean;
  onPress: BatchPresses;
}

/** A button for each thing that can be done; what can only be told is no button. */
export function BatchButtons({ action, isActionHidden, isBusy, isOpen, onPress, ...props }: Props) {
  const { module } = texts();
  const label = labelText(action.label);
  const { color, ...box } = looks[action.look];
  const isActionShown = !!label && !isActionHidden;
  const canSeeSessions = props.isEnrolled && props.hasSessions;
  if (!isActionShown && !canSeeSessions && !action.offersReportees && !action.offersDecline) return null;

  return (
    <View style={styles.row}>
      {action.offersReportees && <ActionButton title={module.enrollReportees} onPress={onPress.reportees} />}
      {isActionShown &&
        (action.press ? (
          <AppButton
            buttonNeutral
            title={label}
            textType={TextType.SEMIBOLD}
            numberOfLines={2}
            image={isBusy ? undefined : AppImages.rightArrowSVG}
            fontIcon
            size={12}
            isRightSidedIcon
            directionSense
            tintColor={color}
            spinnerColor={color}
            showSpinner={isBusy}
            disabled={action.isDisabled}
            containerStyle={[styles.button, !action.isDisabled && box]}
            textStyle={!action.isDisabled && { color }}
            onPress={onPress[action.press]}
          />
        ) : (
          <View style={[styles.button, styles.notice, box]}>
            <AppText type={TextType.SEMIBOLD} style={[styles.noticeText, { color }]}>
              {label}
            </AppText>
          </View>
        ))}
      {canSeeSessions && (
        <ActionButton
          title={module.viewSessions}
          glyph={isOpen ? AppImages.upArrowSVG : AppImages.downArrowSVG}
          onPress={onPress.sessions}
        />
      )}
      {action.offersDecline && <ActionButton title="Decline" onPress={onPress.decline} />}
    </View>
  );
}

const { Theme } = CurrentTheme;

const looks = {
  enrol: { color: Theme.ENROLL_NOW_TEXT, backgroundColor: Theme.ENROLL_NOW_BG },
  waitlist: {
    color: Theme.WAITLIST_TEXT,
    backgroundColor: Theme.WAITLIST_BG,
    borderWidth: 1,
    borderColor: Theme.WAITLIST_TEXT,
  },
  closed: { color: Theme.REGISTRATIONS_CLOSED_TEXT, backgroundColor: Theme.REGISTRATIONS_CLOSED_BG },
  muted: { color: Theme.REGISTRATIONS_CLOSED_TEXT, backgroundColor: Theme.REGISTRATIONS_CLOSED_BG },
} satisfies Record<BatchAction['look'], object>;

const styles = AppStyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginTop: 4 },
  button: { flexGrow: 1, minWidth: '45%', maxWidth: '100%', paddingHorizontal: 12 },
  notice: { minHeight: 42, justifyContent: 'center', paddingVertical: 4, borderRadius: 4 },
  noticeText: { textAlign: 'center' },
});
