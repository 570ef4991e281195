import type { ReactNode } from 'react';
import { View } from 'react-native';

import { Glyph } from '@/components/images/Glyph';
import { outlines } from '@/components/skeletons/outlines';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles, TOUCH_TARGET } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { IllustrationRenderer } from '@/illustrations/IllustrationRenderer';
import { texts } from '@/language/texts';
import type { CoachingHistoryItem } from '@/models/people/getCoachingHistory';
import { AppImages } from '@/theme/AppImages';
import { brandOn, tintOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';
import { type IllustrationKey, IllustrationNames } from '@/theme/IllustrationNames';

interface Props {
  coaching: CoachingHistoryItem;
  attachmentCount: number;
  onOpenAttachments: () => void;
}

/** What the coach has written, and the way to what came with it. */
export function CoachTexts({ coaching, attachmentCount, onOpenAttachments }: Props) {
  const { acceptance, viewAttachment } = texts().coach;
  return (
    <View style={styles.boxes}>
      <Box
        title={acceptance.strengthTitle}
        icon={IllustrationNames.coachingStrength}
        text={coaching.coachingStrength}
      />
      <Box
        title={acceptance.opportunitiesTitle}
        icon={IllustrationNames.coachingOpportunity}
        text={coaching.coachingOpportunity}
      />
      <Box isTinted title={acceptance.feedbackTitle} text={coaching.coachingTextFeedback}>
        {attachmentCount > 0 && (
          <AppTouchable style={styles.attachments} onPress={onOpenAttachments}>
            <Glyph name={AppImages.attachmentSVG} size={16} color={LINK} />
            <AppText
              type={TextType.SEMIBOLD}
              style={styles.link}
            >{`${viewAttachment} (${attachmentCount})`}</AppText>
          </AppTouchable>
        )}
      </Box>
    </View>
  );
}

interface BoxProps {
  title: string;
  text?: string | null;
  icon?: IllustrationKey;
  isTinted?: boolean;
  children?: ReactNode;
}

const Box = ({ title, text, icon, isTinted, children }: BoxProps) =>
  (!!text?.trim() || !!children) && (
    <View style={[styles.box, isTinted ? styles.tinted : outlines.card]}>
      <View style={styles.heading}>
        {icon && <IllustrationRenderer source={icon} width={20} height={20} />}
        <AppText role="heading" type={TextType.BOLD} style={CommonStyles.flex}>
          {title}
        </AppText>
      </View>
      {!!text?.trim() && <AppText>{text}</AppText>}
      {children}
    </View>
  );

const { Theme } = CurrentTheme;
const LINK = brandOn(Theme.WHITE);

const styles = AppStyleSheet.create({
  boxes: { gap: 12, paddingTop: 8, paddingHorizontal: 16 },
  box: { gap: 8, padding: 16 },
  tinted: { borderRadius: 5, backgroundColor: tintOn(Theme.WHITE, Theme.PRIMARYCOLOR, 0.06) },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  attachments: {
    minHeight: TOUCH_TARGET,
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: 8,
    marginBottom: -12,
  },
  link: { flexShrink: 1, color: LINK },
});
