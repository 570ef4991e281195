import { View } from 'react-native';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import type { Attachment } from '@/components/views/media/attachment/Attachment';
import { AttachmentList } from '@/components/views/media/list/AttachmentList';
import type { AttachmentListProps } from '@/components/views/media/list/AttachmentListProps';
import { DocumentAPIURL } from '@/components/views/media/viewers/DocumentAPIURL';
import { CurrentTheme } from '@/theme/CurrentTheme';

interface Props extends AttachmentListProps<Attachment> {
  heading?: string;
}

/** The files of a question, an answer or an evaluation, as rows. Without files there is no heading either. */
export function AssignmentFiles({ heading, ...list }: Props) {
  if (list.attachments.length === 0) return null;
  return (
    <View style={styles.files}>
      {!!heading && (
        <AppText type={TextType.SSEMIBOLD} style={styles.heading}>
          {heading}
        </AppText>
      )}
      <AttachmentList
        apiUrl={DocumentAPIURL.ASSIGNMENT}
        downloadIconSize={18}
        deleteIconSize={16}
        maxWidth="90%"
        textStyle={styles.name}
        {...list}
      />
    </View>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  files: { gap: 8 },
  heading: { color: Theme.TEXTCOLOR },
  name: { color: Theme.TEXTCOLORTHREE },
});
