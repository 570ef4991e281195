import { View } from 'react-native';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { getOptionsAlphaNumbering } from '@/components/views/flashcards/FlashcardActivity';
import type { QuizPage } from '@/components/views/flashcards/FlashcardPage';
import { texts } from '@/language/texts';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { FlashcardQuizQuestionItemRenderer } from './FlashcardQuizQuestionItemRenderer';
import { MatchCell } from './MatchCell';
import {
  type MatchBoard,
  type MatchResult,
  pairColorOf,
  selectDestination,
  selectSource,
} from './matchRules';

interface Props {
  page: QuizPage;
  board: MatchBoard;
  /** Once it is answered. */
  results?: MatchResult[];
  disabled: boolean;
  onChange: (board: MatchBoard) => void;
}

/** Two columns whose items are paired by a tap on each. Rows mean nothing: colours tell the pairs. */
export function FlashcardQuizMatchView(props: Props) {
  const { sourceItems, destinationItems } = props.board;
  const rows = sourceItems.length > destinationItems.length ? sourceItems : destinationItems;

  return (
    <>
      <FlashcardQuizQuestionItemRenderer page={props.page} isMatchOptions />
      {!props.results && (
        <AppText type={TextType.SNORMAL} style={styles.hint}>
          {texts().activity.flashcard.matchItems}
        </AppText>
      )}
      <View style={styles.board}>
        {rows.map((_, index) => (
          <View key={index} style={styles.row}>
            <View style={CommonStyles.flex}>
              <FlashcardQuizMatchSourceView {...props} index={index} />
            </View>
            <View style={CommonStyles.flex}>
              <FlashcardQuizMatchDestinationView {...props} index={index} />
            </View>
          </View>
        ))}
      </View>
    </>
  );
}

function FlashcardQuizMatchSourceView({
  board,
  results,
  disabled,
  onChange,
  index,
}: Props & { index: number }) {
  const { sourceItems, partners, waiting } = board;
  const item = sourceItems[index];
  if (!item) return null;
  const partner = partners[index];
  const isTaken = !!results || waiting === index || partner !== undefined;
  return (
    <MatchCell
      testID={`source-${index + 1}`}
      pageItem={item}
      badge={isTaken ? String(index + 1) : undefined}
      pair={partner === undefined ? undefined : pairName(index, partner)}
      color={isTaken ? pairColorOf(index) : undefined}
      isCorrect={results?.[index]?.isCorrect}
      isLocked={waiting !== undefined && waiting !== index}
      disabled={disabled}
      onSelect={() => onChange(selectSource(board, index))}
    />
  );
}

function FlashcardQuizMatchDestinationView({
  board,
  results,
  disabled,
  onChange,
  index,
}: Props & { index: number }) {
  const item = board.destinationItems[index];
  if (!item) return null;
  const letter = getOptionsAlphaNumbering(index + 1);
  const source = board.partners.indexOf(index);
  const isPaired = source >= 0;
  return (
    <MatchCell
      key={item.pageItemId}
      testID={`destination-${letter}`}
      pageItem={item}
      badge={results || isPaired ? letter : undefined}
      pair={isPaired ? pairName(source, index) : undefined}
      color={isPaired ? pairColorOf(source) : undefined}
      isLocked={isPaired}
      disabled={disabled || board.waiting === undefined}
      onSelect={() => onChange(selectDestination(board, index))}
    />
  );
}

const pairName = (source: number, destination: number) =>
  `${source + 1} ${getOptionsAlphaNumbering(destination + 1)}`;

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  hint: {
    minHeight: 30,
    paddingTop: 12,
    paddingHorizontal: 12,
    textAlign: 'center',
    color: Theme.NEUTRALCOLOR,
    backgroundColor: Theme.WHITE,
  },
  board: {
    gap: 12,
    margin: 10,
    padding: 10,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: Theme.GREY8,
    borderRadius: 5,
  },
  row: { flexDirection: 'row', gap: 12 },
});
