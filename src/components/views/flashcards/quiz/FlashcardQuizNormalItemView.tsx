import { View } from 'react-native';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { getOptionsAlphaNumbering } from '@/components/views/flashcards/FlashcardActivity';
import { QUIZ_TEMPLATE_IDS, type QuizPage } from '@/components/views/flashcards/FlashcardPage';
import { isMultiChoice } from '@/components/views/flashcards/FlashcardQuestionConfig';

import { optionsOf, stateOf } from './choiceRules';
import { FlashcardQuizOptionItemRenderer } from './FlashcardQuizOptionItemRenderer';
import { FlashcardQuizQuestionItemRenderer } from './FlashcardQuizQuestionItemRenderer';

interface Props {
  page: QuizPage;
  userAnswer: string[];
  disabled: boolean;
  onUpdateUserOption: (group: string) => void;
}

/** A question with lettered options, of which one or several are right. */
export function FlashcardQuizNormalItemView({ page, userAnswer, disabled, onUpdateUserOption }: Props) {
  const asTiles = page.pageMetaData.templateId === QUIZ_TEMPLATE_IDS.TEMPLATE_5;
  const role = isMultiChoice(page.question.questionConfig) ? 'checkbox' : 'radio';

  return (
    <>
      <FlashcardQuizQuestionItemRenderer page={page} />
      <View style={[styles.options, asTiles && styles.tiles]}>
        {optionsOf(page).map(({ group, items }, index) => (
          <FlashcardQuizOptionItemRenderer
            key={group}
            items={items}
            letter={getOptionsAlphaNumbering(index + 1)}
            state={stateOf(group, userAnswer, page.question)}
            asTile={asTiles}
            role={role}
            aria-checked={userAnswer.includes(group)}
            disabled={disabled}
            onPress={() => onUpdateUserOption(group)}
          />
        ))}
      </View>
    </>
  );
}

const styles = AppStyleSheet.create({
  options: { rowGap: 12, paddingHorizontal: 16, paddingTop: 16, paddingBottom: 8 },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-around', paddingHorizontal: 8 },
});
