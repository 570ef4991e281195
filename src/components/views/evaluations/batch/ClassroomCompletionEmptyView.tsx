import { View } from 'react-native';

import { Glyph } from '@/components/images/Glyph';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { texts } from '@/language/texts';
import { AppImages } from '@/theme/AppImages';
import { CurrentTheme } from '@/theme/CurrentTheme';

/** Tells the trainer which batches would stand here, and when. */
export function ClassroomCompletionEmptyView() {
  const { classroom } = texts();
  return (
    <View style={[CommonStyles.readingColumn, styles.page]}>
      <View style={styles.box}>
        <Glyph name={AppImages.exclamationMarkSVG} size={20} />
        <AppText type={TextType.SEMIBOLD} style={CommonStyles.flex}>
          {classroom.classroomCompletionInfo}
        </AppText>
      </View>
      <AppText>{classroom.classroomCompletionEmptyMessageTop}</AppText>
      <AppText>{classroom.classroomCompletionEmptyMessageBottom}</AppText>
    </View>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  page: { gap: 16, padding: 16 },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 16,
    borderWidth: 1,
    borderColor: Theme.TAB_BAR_BORDER,
    borderRadius: 5,
    backgroundColor: Theme.WHITE,
  },
});
