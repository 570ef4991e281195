import { LinearGradient } from 'expo-linear-gradient';
import { ScrollView, type StyleProp, type ViewStyle } from 'react-native';

import { Glyph } from '@/components/images/Glyph';
import { AppView } from '@/components/motion/AppView';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { hitSlopFor } from '@/components/touch/hitSlopFor';
import { kindOf, type ShownAttachment } from '@/components/views/media/attachment/ShownAttachment';
import { emptyFn } from '@/core/base/emptyFn';
import { texts } from '@/language/texts';
import { AppImages } from '@/theme/AppImages';
import { addAlphaToColor } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { glyphOfFile } from '../attachments/glyphOfFile';

interface Props<File> {
  attachmentFiles: File[];
  showClose?: boolean;
  onPressClose?: (file: File) => void;
  onPressAttachment?: (index: number) => void;
  containerStyle?: StyleProp<ViewStyle>;
}

/** The files of a coaching side by side, each saying what a press does. */
export const CoachingAttachmentCards = <File extends ShownAttachment>({
  attachmentFiles,
  showClose = false,
  onPressClose = emptyFn,
  onPressAttachment = emptyFn,
  containerStyle,
}: Props<File>) => (
  <ScrollView
    horizontal
    showsHorizontalScrollIndicator={false}
    style={[CommonStyles.noFlex, containerStyle]}
    contentContainerStyle={styles.row}
  >
    {attachmentFiles.map((file, index) => (
      <AppView key={index} animate animation="bounceIn" duration={1000} style={styles.card}>
        <AppTouchable
          touchableNeutral
          aria-label={`${actionOf(file)}, ${file.fileName ?? ''}`}
          style={styles.box}
          onPress={() => onPressAttachment(index)}
        >
          <LinearGradient {...gradient} style={styles.gradient}>
            <Glyph name={glyphOfFile(file)} size={30} />
            <AppText type={TextType.SMEDIUM} numberOfLines={1}>
              {actionOf(file)}
            </AppText>
          </LinearGradient>
        </AppTouchable>
        {showClose && (
          <AppTouchable
            touchableNeutral
            aria-label={`${texts().common.deleteText} ${file.fileName ?? ''}`}
            hitSlop={hitSlopFor(MARK)}
            style={styles.mark}
            onPress={() => onPressClose(file)}
          >
            <Glyph name={AppImages.close} size={12} color={Theme.WHITE} />
          </AppTouchable>
        )}
      </AppView>
    ))}
  </ScrollView>
);

function actionOf(file: ShownAttachment) {
  const { playVideoWithSize, playAudioWithSize, openImageWithSize, openFileWithSize } = texts().coach;
  switch (kindOf(file)) {
    case 'video':
      return playVideoWithSize;
    case 'audio':
      return playAudioWithSize;
    case 'image':
      return openImageWithSize;
    default:
      return openFileWithSize;
  }
}

const { Theme } = CurrentTheme;
const MARK = 24;

const gradient = {
  colors: [addAlphaToColor(Theme.PRIMARYCOLOR, 0.06), addAlphaToColor(Theme.ACCENTCOLOR, 0.14)],
  start: { x: 0, y: 0 },
  end: { x: 1, y: 1 },
} as const;

const styles = AppStyleSheet.create({
  row: { gap: 12, paddingEnd: 12 },
  card: { width: 155, height: 110, justifyContent: 'flex-end' },
  box: { height: 100, borderRadius: 8, overflow: 'hidden' },
  gradient: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 8, padding: 8 },
  mark: {
    position: 'absolute',
    top: 0,
    end: -8,
    width: MARK,
    height: MARK,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: MARK / 2,
    backgroundColor: Theme.NEUTRALCOLOR,
  },
});
