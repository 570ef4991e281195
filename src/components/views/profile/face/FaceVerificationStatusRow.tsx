import { View } from 'react-native';

import { Glyph } from '@/components/images/Glyph';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { TOUCH_TARGET } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { linesInLargeFont } from '@/components/text/fontScale';
import { AppTouchable } from '@/components/touch/AppTouchable';
import type { ProfileRow } from '@/components/views/profile/record/profileRows';
import { ApprovalStatus } from '@/components/views/quiz/proctoring/ApprovalStatus';
import type { IdentityVerification } from '@/components/views/quiz/proctoring/ProctoringIdentityService';
import { stringTemplateParser } from '@/language/templates';
import { texts } from '@/language/texts';
import { textEnd } from '@/platform/direction/direction';
import { AppImages } from '@/theme/AppImages';
import { brandOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';
import type { GlyphName } from '@/theme/IconFontGlyphMap';

interface Props {
  config: Pick<ProfileRow, 'label'>;
  identityStatus: IdentityVerification;
  onStartCapturing: () => void;
  onViewImage: () => void;
}

const { Theme } = CurrentTheme;

interface Look {
  text: 'pendingCapture' | 'pendingApproval' | 'approved' | 'rejected' | 'updateRequested';
  glyph?: GlyphName;
  color: string;
  action: 'captureImage' | 'viewImage' | 'captureRetry';
}

const LOOKS: Record<ApprovalStatus, Look> = {
  [ApprovalStatus.PENDING_CAPTURE]: {
    text: 'pendingCapture',
    glyph: AppImages.unAnsweredIcon,
    color: Theme.WARNING,
    action: 'captureImage',
  },
  [ApprovalStatus.PENDING_VERIFICATION]: {
    text: 'pendingApproval',
    color: Theme.WARNING,
    action: 'viewImage',
  },
  [ApprovalStatus.APPROVED]: {
    text: 'approved',
    glyph: AppImages.tickSVG,
    color: Theme.SUCCESS,
    action: 'viewImage',
  },
  [ApprovalStatus.REJECTED]: {
    text: 'rejected',
    glyph: AppImages.unAnsweredIcon,
    color: Theme.ALERT,
    action: 'captureRetry',
  },
  [ApprovalStatus.REQUEST_UPDATE]: {
    text: 'updateRequested',
    glyph: AppImages.unAnsweredIcon,
    color: Theme.WARNING,
    action: 'captureImage',
  },
};

/** How far the learner's photo has got, and what can be done about it. */
export function FaceVerificationStatusRow({ config, identityStatus, onStartCapturing, onViewImage }: Props) {
  const { verificationStatus, reason } = identityStatus;
  const look = verificationStatus ? (LOOKS[verificationStatus] as Look | undefined) : undefined;
  const { faceCapture } = texts().activity.quiz;

  return (
    <View style={styles.row}>
      <AppText type={TextType.SNORMAL} numberOfLines={1} style={styles.label}>
        {config.label}
      </AppText>
      {look && (
        <View style={styles.line}>
          <View style={styles.status}>
            <AppText style={styles.text}>{faceCapture[look.text]}</AppText>
            {look.glyph && <Glyph name={look.glyph} size={16} color={look.color} />}
          </View>
          <AppTouchable
            style={styles.action}
            onPress={look.action === 'viewImage' ? onViewImage : onStartCapturing}
          >
            <AppText type={TextType.SSEMIBOLD} style={styles.link}>
              {faceCapture[look.action]}
            </AppText>
          </AppTouchable>
        </View>
      )}
      {verificationStatus === ApprovalStatus.REJECTED && !!reason && (
        <AppText type={TextType.SNORMAL} numberOfLines={linesInLargeFont(2)}>
          {stringTemplateParser(faceCapture.rejectionReason, { reason })}
        </AppText>
      )}
    </View>
  );
}

const styles = AppStyleSheet.create({
  row: {
    minHeight: 71,
    justifyContent: 'center',
    paddingTop: 12,
    paddingBottom: 8,
    borderBottomWidth: 4,
    borderColor: Theme.PALEGREYTWO,
  },
  label: { color: Theme.TEXTCOLORNINE },
  line: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  status: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 8 },
  text: { flexShrink: 1 },
  action: { minWidth: 70, minHeight: TOUCH_TARGET, maxWidth: '50%', justifyContent: 'center' },
  link: { ...textEnd, color: brandOn(Theme.WHITE) },
});
