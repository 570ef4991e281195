import { View } from 'react-native';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { stringTemplateParser } from '@/language/templates';
import { texts } from '@/language/texts';
import { quietOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

/** How many learners take a module, and how many of them have completed it. */
export function LearnerCounts({ total, completed }: { total: number; completed: number }) {
  const { module: words, terms } = texts();
  const isOne = total === 1;

  return (
    <View style={styles.counts}>
      <View accessible style={styles.half}>
        <AppText type={TextType.XXXLBOLD}>{total}</AppText>
        <AppText type={TextType.SNORMAL} style={styles.caption}>
          {isOne ? words.learnerIsText : words.learnerAreText}
        </AppText>
      </View>
      <View style={styles.divider} />
      <View accessible style={styles.half}>
        <AppText type={TextType.XXXLBOLD}>{completed}</AppText>
        <AppText type={TextType.SNORMAL} style={styles.caption}>
          {words.outOfText}
          <AppText type={TextType.SSEMIBOLD}>
            {stringTemplateParser(isOne ? words.learnerHasText : words.learnerHaveText, {
              usersCount: total,
            })}
          </AppText>
          {words.completedThisText}
          {terms.module}
        </AppText>
      </View>
    </View>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  counts: { flexDirection: 'row', paddingVertical: 16 },
  half: { flex: 1, alignItems: 'center', paddingHorizontal: 16 },
  divider: { width: 1, backgroundColor: Theme.BORDER2 },
  caption: { textAlign: 'center', color: quietOn(Theme.BACKGROUNDCOLOR) },
});
