import { ScrollView } from 'react-native';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import type { ShownAttachment } from '@/components/views/media/attachment/ShownAttachment';

import type { AttachmentListProps } from './AttachmentListProps';
import { AttachmentRow } from './AttachmentRow';
import { AttachmentStrip } from './AttachmentStrip';
import { AttachmentThumbnail } from './AttachmentThumbnail';

/** Attachments inside another screen, as rows, small tiles or a strip, and the way from each to its viewer. */
export function AttachmentList<Item extends ShownAttachment>(list: AttachmentListProps<Item>) {
  if (list.attachments.length === 0) return null;
  if (list.showOnlyPriority) return <AttachmentStrip list={list} />;

  const Entry = list.renderAsThumbnail ? AttachmentThumbnail : AttachmentRow;
  return (
    <ScrollView
      horizontal={list.renderAsThumbnail}
      bounces={false}
      keyboardShouldPersistTaps="handled"
      showsHorizontalScrollIndicator={false}
      showsVerticalScrollIndicator={false}
      style={[CommonStyles.noFlex, list.containerStyle]}
      contentContainerStyle={styles.entries}
    >
      {list.attachments.map((attachment, index) => (
        <Entry key={index} list={list} attachment={attachment} index={index} />
      ))}
    </ScrollView>
  );
}

const styles = AppStyleSheet.create({
  entries: { gap: 10 },
});
