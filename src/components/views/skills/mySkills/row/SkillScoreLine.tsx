import { View } from 'react-native';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { texts } from '@/language/texts';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { Triangle } from './Triangle';

/** A skill's score, and which way it has gone where there is an earlier one. */
export function SkillScoreLine({ score, previous }: { score: number; previous: number }) {
  const { MYSKILLTRIANGEDOWN, MYSKILLTRIANGEUP } = CurrentTheme.Theme;
  const hasFallen = score < previous;
  return (
    <View style={styles.line}>
      <AppText type={TextType.SNORMAL} trimSpaces={false} style={styles.text}>
        {`${texts().mySkills.skillScore}: `}
        <AppText testID="skill-score" type={TextType.SBOLD}>
          {score}
        </AppText>
      </AppText>
      {previous > 0 && (
        <Triangle
          points={hasFallen ? 'down' : 'up'}
          color={hasFallen ? MYSKILLTRIANGEDOWN : MYSKILLTRIANGEUP}
        />
      )}
    </View>
  );
}

const styles = AppStyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  text: { flexShrink: 1 },
});
