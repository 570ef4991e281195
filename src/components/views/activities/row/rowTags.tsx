import { View } from 'react-native';

import { Glyph } from '@/components/images/Glyph';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { texts } from '@/language/texts';
import { AppImages } from '@/theme/AppImages';
import { CurrentTheme } from '@/theme/CurrentTheme';

export function MandatoryTag() {
  return (
    <View style={[styles.tag, styles.mandatory]}>
      <Glyph name={AppImages.rating} size={14} color={Theme.WHITE} />
      <AppText type={TextType.XSSEMIBOLD} style={[styles.words, { color: Theme.WHITE }]}>
        {texts().journey.mandatory}
      </AppText>
    </View>
  );
}

export function StatusPill(progress: { isCompleted: boolean; isInProgress: boolean }) {
  const { text, ground, color } = statusOf(progress);
  return (
    <View style={[styles.tag, styles.pill, { backgroundColor: ground }]}>
      <AppText type={TextType.XSBOLD} style={[styles.words, { color }]}>
        {text}
      </AppText>
    </View>
  );
}

function statusOf({ isCompleted, isInProgress }: Parameters<typeof StatusPill>[0]) {
  const { common, module } = texts();
  if (isCompleted)
    return { text: common.completedText, ground: Theme.COMPLETED_TAG, color: Theme.COMPLETED_TEXT };
  if (isInProgress)
    return { text: module.inProgress, ground: Theme.IN_PROGRESS_TAG, color: Theme.IN_PROGRESS_TEXT };
  return { text: module.notStartedText, ground: Theme.NOT_STARTED_TAG, color: Theme.BLACK };
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  tag: { maxWidth: '100%', flexDirection: 'row', alignItems: 'center', gap: 4 },
  mandatory: {
    alignSelf: 'flex-start',
    minHeight: 26,
    paddingHorizontal: 8,
    borderRadius: 18,
    backgroundColor: Theme.COMPLETED_TEXT,
  },
  pill: { minHeight: 20, marginStart: 'auto', paddingHorizontal: 8, borderRadius: 20 },
  words: { flexShrink: 1 },
});
