import { View } from 'react-native';

import { AudioMessagePlayer } from '@/components/audio/AudioMessagePlayer';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { VideoViewResizeModes } from '@/components/video/VideoPlayerProps';
import { VideoPlayerView } from '@/components/video/VideoPlayerView';
import { AttachmentList } from '@/components/views/media/list/AttachmentList';
import type { Navigator } from '@/core/navigateTo';
import type { BuzzComment } from '@/models/buzz/BuzzComment';

interface Props {
  comment: BuzzComment;
  navigation: Navigator;
  onLongPress?: () => void;
}

export const hasMedia = ({ videoComment, audioComment, commentAttachments }: BuzzComment) =>
  Boolean(videoComment || audioComment || commentAttachments?.length);

/** A comment's video, sound and files. */
export function CommentMedia({ comment, navigation, onLongPress }: Props) {
  const { videoComment, audioComment, commentAttachments } = comment;
  return (
    // What plays, and the file that was turned to, belong to this comment.
    <View key={comment.commentId} style={styles.media}>
      {!!videoComment && (
        <View style={styles.video}>
          <VideoPlayerView url={videoComment} showMinimalControls resizeMode={VideoViewResizeModes.COVER} />
        </View>
      )}
      {!!audioComment && <AudioMessagePlayer url={audioComment} />}
      <AttachmentList
        showOnlyPriority
        showDownload
        attachments={commentAttachments ?? []}
        navigation={navigation}
        containerStyle={styles.files}
        onLongPress={onLongPress}
      />
    </View>
  );
}

const styles = AppStyleSheet.create({
  media: { gap: 8 },
  video: { height: 200, borderRadius: 8, overflow: 'hidden' },
  files: { height: 180, borderRadius: 8, overflow: 'hidden' },
});
