import { type StyleProp, View, type ViewStyle } from 'react-native';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { DateUtils } from '@/core/base/DateUtils';
import { services } from '@/core/services';
import { texts } from '@/language/texts';
import type { IltBatchSession } from '@/models/batch/IltBatchSession';
import { AppImages } from '@/theme/AppImages';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { ActionButton } from './ActionButton';
import { AttendanceStatusBadge } from './AttendanceStatusBadge';
import { LabelledFact } from './LabelledFact';
import { periodText } from './periodText';
import type { SessionOffer } from './sessionRules';

interface Props {
  session: IltBatchSession;
  offer: SessionOffer;
  onJoin: () => void;
  /** Without it there is no scan button. */
  onScan?: () => void;
  isScanBusy: boolean;
  isSmall: boolean;
  style: StyleProp<ViewStyle>;
}

/** One session: when it is, and the way into it. A press shows all of its note. */
export function SessionCard({ session, offer, onJoin, onScan, isScanBusy, isSmall, style }: Props) {
  const { classroom, liveClass, module } = texts();
  const canScan = onScan && offer.canScan;

  return (
    <View style={[styles.card, style]}>
      <AppTouchable style={styles.facts} onPress={() => showSessionDetails(session)}>
        <View style={styles.top}>
          <View style={CommonStyles.flex}>
            <LabelledFact
              label={classroom.sessionName}
              value={session.sessionName}
              numberOfLines={3}
              isSmall={isSmall}
            />
          </View>
          {offer.hasStarted && <AttendanceStatusBadge attendanceStatus={offer.attendance} />}
        </View>
        <LabelledFact
          label={classroom.sessionTime}
          value={periodText(session.sessionStartDate, session.sessionEndDate)}
          isSmall={isSmall}
        />
        {!!session.additionalNote && (
          <AppText type={isSmall ? TextType.XSNORMAL : TextType.SNORMAL} numberOfLines={1}>
            {session.additionalNote}
          </AppText>
        )}
      </AppTouchable>
      {(offer.canJoin || offer.hasEnded || canScan) && (
        <View style={styles.actions}>
          {offer.canJoin ? (
            <ActionButton isMain title={liveClass.joinNowText} onPress={onJoin} />
          ) : (
            offer.hasEnded && (
              <AppText type={TextType.SSEMIBOLD} style={styles.ended}>
                {classroom.sessionEnded}
              </AppText>
            )
          )}
          {canScan && (
            <ActionButton
              isMain={!offer.canJoin}
              title={module.scanQRCode}
              glyph={AppImages.qrCode}
              showSpinner={isScanBusy}
              onPress={onScan}
            />
          )}
        </View>
      )}
    </View>
  );
}

function showSessionDetails({
  sessionName,
  sessionStartDate,
  sessionEndDate,
  additionalNote,
}: IltBatchSession) {
  const { sessionDetails, datesToBeAnnounced } = texts().module;
  const timeOf = (date: string) => DateUtils.formatDate(date, 'DD MMM, hh:mm a');
  const period =
    sessionStartDate && sessionEndDate
      ? `from\n ${timeOf(sessionStartDate)} to ${timeOf(sessionEndDate)}`
      : `\n ${datesToBeAnnounced}`;
  services.showAlert({
    title: sessionDetails,
    message: `${sessionName} ${period}\n ${additionalNote && `Note: ${additionalNote}`}`,
  });
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  card: { ...CommonStyles.shadowView, borderRadius: 5, backgroundColor: Theme.WHITE },
  facts: { gap: 8, padding: 12, borderRadius: 5, overflow: 'hidden' },
  top: { flexDirection: 'row', gap: 8 },
  actions: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 12,
    paddingBottom: 12,
  },
  ended: {
    paddingVertical: 4,
    paddingHorizontal: 12,
    borderRadius: 4,
    color: Theme.REGISTRATIONS_CLOSED_TEXT,
    backgroundColor: Theme.REGISTRATIONS_CLOSED_BG,
  },
});
