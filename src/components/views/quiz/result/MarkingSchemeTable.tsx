import { View } from 'react-native';

import { Glyph } from '@/components/images/Glyph';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import type { MarkingSchemeEntry } from '@/models/quiz/MarkingSchemeEntry';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { outcomes } from './outcomes';
import { reportStyles } from './reportStyles';
import { signedNumber } from './resultRules';

/** What a right and a wrong answer count at each level. */
export function MarkingSchemeTable({ markingScheme }: { markingScheme: MarkingSchemeEntry[] }) {
  const levels = markingScheme.slice(0, 3);
  const { right, wrong } = outcomes();
  const rows = [
    { ...right, field: 'positivePoints' },
    { ...wrong, field: 'negativePoints' },
  ] as const;

  return (
    <>
      <View style={[styles.row, styles.header]}>
        {levels.map(({ difficultyLevelName }, index) => (
          <AppText key={index} type={TextType.SBOLD} style={[styles.name, reportStyles.muted]}>
            {difficultyLevelName}
          </AppText>
        ))}
      </View>
      {rows.map(({ glyph, color, word, field }) => (
        <View key={field} style={[styles.row, reportStyles.lineAbove]}>
          {levels.map((level, index) => (
            <View key={index} accessible style={styles.cell}>
              <Glyph
                name={glyph}
                size={16}
                color={color}
                accessibilityLabel={`${level.difficultyLevelName}, ${word}`}
              />
              <AppText type={TextType.SEMIBOLD} style={styles.points}>
                {signedNumber(level[field])}
              </AppText>
            </View>
          ))}
        </View>
      ))}
    </>
  );
}

const styles = AppStyleSheet.create({
  row: { flexDirection: 'row', gap: 8, paddingHorizontal: 16, paddingVertical: 12 },
  header: { paddingVertical: 8, backgroundColor: CurrentTheme.Theme.WHITE_3 },
  name: { flex: 1, textAlign: 'center' },
  cell: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8 },
  points: { minWidth: 16, textAlign: 'center' },
});
