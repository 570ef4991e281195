import { View } from 'react-native';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { objectsIn } from '@/core/base/json';
import { navigateTo, type Navigator } from '@/core/navigateTo';
import { RouteNames } from '@/core/tables/routeNames';
import { texts } from '@/language/texts';
import type { CoachingRecord } from '@/models/people/coachingRecords';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { isShown, savedFile } from '../attachments/CoachingFile';
import { CoachingAttachmentCards } from './CoachingAttachmentCards';

interface Props {
  text?: string | null;
  details: CoachingRecord;
  navigation: Navigator;
  /** Before a file opens, and after it has been closed. */
  onOpen: () => void;
  onGoBack: () => void;
}

/** What the coach has written, recorded and attached. */
export function CoachingFeedback({ text, details, navigation, onOpen, onGoBack }: Props) {
  const files = objectsIn(details.attachments).map(savedFile).filter(isShown);
  if (!text && files.length === 0) return null;

  function open(index: number) {
    onOpen();
    navigateTo(navigation, RouteNames.ATTACHMENT_VIEW, {
      attachmentDetails: { attachments: files, index },
      onGoBack,
    });
  }

  return (
    <View style={styles.feedback}>
      <AppText role="heading" type={TextType.SEMIBOLD}>
        {texts().coach.writtenFeedback}
      </AppText>
      {!!text && <AppText style={styles.text}>{text}</AppText>}
      {files.length > 0 && <CoachingAttachmentCards attachmentFiles={files} onPressAttachment={open} />}
    </View>
  );
}

const styles = AppStyleSheet.create({
  feedback: { gap: 8 },
  text: {
    padding: 12,
    borderWidth: AppStyleSheet.hairlineWidth,
    borderRadius: 5,
    borderColor: CurrentTheme.Theme.BORDER,
  },
});
