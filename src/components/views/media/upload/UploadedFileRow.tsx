import { View } from 'react-native';

import { Glyph } from '@/components/images/Glyph';
import { GradientBar } from '@/components/progress/GradientBar';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { FileUtils } from '@/core/FileUtils';
import { texts } from '@/language/texts';
import { CurrentTheme } from '@/theme/CurrentTheme';

interface Props {
  fileName: string;
  /** Without it there is no bar, and the name may take two lines. */
  percent?: number;
  /** Under the bar's end. */
  caption?: string;
}

export function UploadedFileRow({ fileName, percent, caption }: Props) {
  const icon = FileUtils.getSVGDocumentTypeExtension(FileUtils.getFileExtensionFromFileUrl(fileName));
  return (
    <View style={styles.row}>
      <View style={styles.tile}>
        <Glyph name={icon} size={28} />
      </View>
      <View style={styles.words}>
        <AppText type={TextType.SEMIBOLD} numberOfLines={percent === undefined ? 2 : 1}>
          {fileName}
        </AppText>
        {percent !== undefined && (
          <GradientBar percent={percent} accessibilityLabel={texts().fileUpload.uploadingText} />
        )}
        {!!caption && (
          <AppText testID="uploadedBytes" type={TextType.SNORMAL} style={styles.caption}>
            {caption}
          </AppText>
        )}
      </View>
    </View>
  );
}

const { GREY6, NEUTRALCOLOR } = CurrentTheme.Theme;

const styles = AppStyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  tile: {
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    backgroundColor: GREY6,
  },
  words: { flex: 1, maxWidth: 400, gap: 4 },
  // Numbers and their units keep their order in every language.
  caption: { alignSelf: 'flex-end', color: NEUTRALCOLOR, writingDirection: 'ltr' },
});
