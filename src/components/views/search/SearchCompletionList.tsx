import { View } from 'react-native';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { TOUCH_TARGET } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { texts } from '@/language/texts';
import { visibleOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

interface Props {
  searchableData: readonly string[];
  onSelectSuggestion: (text: string) => void;
}

const BOX_HEIGHT = 140;
const ROWS_THAT_FIT = Math.floor(BOX_HEIGHT / TOUCH_TARGET);

/** How the typed text might go on. The box keeps its height, so that the list below doesn't jump. */
export function SearchCompletionList({ searchableData, onSelectSuggestion }: Props) {
  if (searchableData.length === 0) return null;
  return (
    <>
      <AppText role="heading" type={TextType.BOLD} style={styles.heading}>
        {texts().learningContent.suggestions}
      </AppText>
      <View style={styles.box}>
        {searchableData.slice(0, ROWS_THAT_FIT).map((completion, index) => {
          const [firstWord = ''] = completion.split(' ');
          return (
            <AppTouchable
              key={index}
              touchableNeutral
              style={styles.row}
              onPress={() => onSelectSuggestion(completion)}
            >
              <AppText numberOfLines={1}>
                <AppText style={styles.firstWord}>{firstWord}</AppText>
                {completion.slice(firstWord.length)}
              </AppText>
            </AppTouchable>
          );
        })}
      </View>
    </>
  );
}

const styles = AppStyleSheet.create({
  heading: { marginHorizontal: 16, marginTop: 16, marginBottom: 4 },
  box: { minHeight: BOX_HEIGHT },
  row: { minHeight: TOUCH_TARGET, justifyContent: 'center', paddingHorizontal: 16 },
  firstWord: { color: visibleOn(CurrentTheme.Theme.BACKGROUNDCOLOR, CurrentTheme.Theme.JOURNEY_SKILL_INFO) },
});
