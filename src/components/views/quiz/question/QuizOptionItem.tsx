import { memo } from 'react';
import { View } from 'react-native';

import { Glyph } from '@/components/images/Glyph';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { texts } from '@/language/texts';
import type { MultipleChoiceQuestion } from '@/models/quiz/MultipleChoiceQuestion';
import { AppImages } from '@/theme/AppImages';
import { brandOn, tintOn, whiteIfVisibleOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { letterOf, type OptionLook, optionLook } from './optionRules';
import { QuizText } from './QuizText';

interface Props {
  questionObject: MultipleChoiceQuestion;
  /** Its position, from 0. */
  optionNo: number;
  /** It is chosen. */
  isAnswer: boolean;
  isRevealing?: boolean;
  isRevealCorrectnessOfOption?: boolean;
  /** Others may be chosen beside it. */
  isOneOfSeveral: boolean;
  changeAnswer: (optionNumber: number) => void;
  showOptionImage: (address: string) => void;
}

export const QuizOptionItem = memo(function QuizOptionItem(props: Props) {
  const { questionObject, optionNo, isAnswer, isRevealing } = props;
  const number = optionNo + 1;
  const look = optionLook({
    ...props,
    isChosen: isAnswer,
    isCorrect: questionObject.isCorrectAnswer(number),
  });
  const { text, ...box } = COLORS[look];

  const itemText = questionObject.options[optionNo]?.itemText ?? '';
  const letter = letterOf(number);
  const badge = <Badge look={look} letter={letter} />;
  const press = { touchableNeutral: true, disabled: isRevealing, onPress: () => props.changeAnswer(number) };
  const control = { role: props.isOneOfSeveral ? 'checkbox' : 'radio', 'aria-checked': isAnswer } as const;
  // A screen reader can't get at a control within a control: beside a picture's button, the badge is the option.
  const holdsControls = /<(img|a)\s/i.test(itemText);

  return (
    <AppTouchable
      {...press}
      {...(holdsControls ? NO_CONTROL : control)}
      testID={`option${letter}`}
      style={[styles.box, box]}
    >
      {holdsControls ? (
        <AppTouchable {...press} {...control}>
          {badge}
        </AppTouchable>
      ) : (
        badge
      )}
      <View style={styles.text}>
        <QuizText
          isInOption
          text={itemText}
          type={TextType.NORMAL}
          color={text}
          borderColor={look === 'chosen' ? box.borderColor : undefined}
          onShowFullScreen={props.showOptionImage}
        />
      </View>
    </AppTouchable>
  );
});

function Badge({ look, letter }: { look: OptionLook; letter: string }) {
  const { correct, wrong } = texts().activity.quiz;
  if (look === 'right' || look === 'wrong')
    return (
      <Glyph
        name={look === 'right' ? AppImages.correctSVG : AppImages.wrongSVG}
        size={BADGE}
        color={COLORS[look].borderColor}
        accessibilityLabel={`${letter}, ${look === 'right' ? correct : wrong}`}
        style={styles.place}
      />
    );
  const fill = look === 'chosen' ? Theme.PRIMARYCOLOR : Theme.GREY2;
  return (
    <View style={[styles.place, styles.badge, { backgroundColor: fill }]}>
      <AppText
        type={TextType.XSBOLD}
        maxFontSizeMultiplier={1.1}
        style={{ color: look === 'chosen' ? whiteIfVisibleOn(fill) : Theme.BLACK }}
      >
        {letter}
      </AppText>
    </View>
  );
}

const { Theme } = CurrentTheme;
const BADGE = 20;
const NO_CONTROL = { accessible: false, role: 'none', tabIndex: -1 } as const;

const tinted = (color: string, text: string) => ({
  backgroundColor: tintOn(Theme.WHITE, color, 0.08),
  borderColor: color,
  text,
});

// The words take a darker shade of the green and the red: the pure ones are hard to read on their own tint.
const COLORS = {
  plain: { backgroundColor: Theme.WHITE, borderColor: Theme.BORDER4, text: Theme.TEXTCOLOR },
  chosen: tinted(Theme.PRIMARYCOLOR, brandOn(Theme.WHITE)),
  right: tinted(Theme.SUCCESS, Theme.COMPLETED_TEXT),
  wrong: tinted(Theme.ALERT, Theme.RED),
};

const styles = AppStyleSheet.create({
  box: {
    flexDirection: 'row',
    gap: 16,
    marginBottom: 10,
    paddingHorizontal: 12,
    paddingVertical: 15,
    borderWidth: 1,
    borderRadius: 8,
    boxShadow: `0 1px 2px ${Theme.SHADOW3}`,
  },
  place: { alignSelf: 'flex-start', marginTop: 1 },
  badge: {
    width: BADGE,
    height: BADGE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: BADGE / 2,
  },
  text: { flex: 1, justifyContent: 'center' },
});
