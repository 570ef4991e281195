import { memo } from 'react';
import { View } from 'react-native';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { TextType } from '@/components/text/AppText';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { QuizText } from './QuizText';

interface Props {
  questionText: string;
  onShowFullScreenImage: (address: string) => void;
}

export const QuizActivityQuestionItem = memo(function QuizActivityQuestionItem(props: Props) {
  return (
    <View style={styles.question}>
      <QuizText
        text={props.questionText}
        type={TextType.MSEMIBOLD}
        color={CurrentTheme.Theme.BLACK2}
        onShowFullScreen={props.onShowFullScreenImage}
      />
    </View>
  );
});

const styles = AppStyleSheet.create({ question: { marginBottom: 20 } });
