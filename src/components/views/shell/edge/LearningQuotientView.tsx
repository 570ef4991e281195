import { ScrollView, View } from 'react-native';

import { DataFetchAndDisplayPattern } from '@/components/lists/DataFetchAndDisplayPattern';
import { EmptyView } from '@/components/lists/EmptyView';
import { useFetch } from '@/components/lists/useFetch';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { texts } from '@/language/texts';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { fetchLearningSummary, LEARNING_SUMMARY_KEYS, type SummaryRow } from './learningSummary';

/** The user's learning targets and what they have achieved, from one client's HR service. */
export function LearningQuotientView() {
  const { data: rows = [], loadingState, failure, reload } = useFetch(fetchLearningSummary);
  return (
    <DataFetchAndDisplayPattern
      loadingState={loadingState}
      failure={failure}
      onRetry={reload}
      showEmptyData={() => <EmptyView isSVG />}
      showData={() => <Summary rows={rows} />}
    />
  );
}

function Summary({ rows }: { rows: SummaryRow[] }) {
  const { title, category, target, achieved } = texts().learningQuotient;
  return (
    <ScrollView style={styles.page} contentContainerStyle={[CommonStyles.readingColumn, styles.content]}>
      <AppText role="heading" type={TextType.SEMIBOLD} style={styles.heading}>
        {title}
      </AppText>
      <View style={styles.table}>
        <View style={[styles.row, styles.headerRow]}>
          {[category, target, achieved].map((name, column) => (
            <AppText
              key={column}
              type={TextType.SEMIBOLD}
              style={[column === 0 ? styles.category : styles.figure, styles.heading]}
            >
              {name}
            </AppText>
          ))}
        </View>
        {rows.map((row) => (
          <ScoreRow key={row.key} row={row} />
        ))}
      </View>
    </ScrollView>
  );
}

function ScoreRow({ row }: { row: SummaryRow }) {
  const type = row.key === LEARNING_SUMMARY_KEYS.OverallLQScore ? TextType.SEMIBOLD : TextType.NORMAL;
  return (
    <View style={[styles.row, styles.scoreRow]}>
      <AppText type={type} style={styles.category}>
        {row.category}
      </AppText>
      <AppText type={type} style={styles.figure}>
        {String(row.target)}
      </AppText>
      <AppText type={type} style={[styles.figure, row.isFailed ? styles.failed : styles.met]}>
        {String(row.achieved)}
      </AppText>
    </View>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  page: { backgroundColor: Theme.WHITE },
  content: { padding: 15, gap: 12 },
  heading: { color: Theme.BLACK },
  table: { borderWidth: 0.5, borderColor: Theme.GREY20, borderRadius: 8, overflow: 'hidden' },
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 48, paddingVertical: 8 },
  headerRow: { backgroundColor: Theme.PALEGREYTHREE },
  scoreRow: { borderTopWidth: 0.5, borderColor: Theme.GREY20 },
  category: { width: '40%', paddingStart: 12 },
  figure: { width: '30%', paddingHorizontal: 4, textAlign: 'center' },
  failed: { color: Theme.RED },
  met: { color: Theme.COMPLETED_TEXT },
});
