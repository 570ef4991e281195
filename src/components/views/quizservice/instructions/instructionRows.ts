import type { QuizInstructionsConfig } from '@/components/views/quizservice/records';
import { stringTemplateParser } from '@/language/templates';
import { texts } from '@/language/texts';
import type { IllustrationKey } from '@/theme/IllustrationNames';

export interface Instruction {
  svg: IllustrationKey;
  instructionText: string;
  isHtml?: boolean;
}

export function instructionRows(config: QuizInstructionsConfig): Instruction[] {
  const { revealAnswer, stableInternetConnection } = texts().quizRevamp.instructions;
  const rows: (Instruction | false)[] = [
    { svg: 'quizTimed', instructionText: timeSentence(config) },
    config.isShowSubmittedInstruction && { svg: 'quizFocus', instructionText: revealAnswer },
    config.totalSection > 1 && { svg: 'quizSection', instructionText: sectionsSentence(config) },
    { svg: 'internetConnection', instructionText: stableInternetConnection },
    !!config.customInstruction && {
      svg: 'customInstruction',
      instructionText: config.customInstruction,
      isHtml: true,
    },
  ];
  return rows.filter((row) => !!row);
}

function timeSentence({ quizLimitMinutes, totalQuestion }: QuizInstructionsConfig) {
  const { timedQuiz, unTimedQuiz } = texts().quizRevamp.instructions;
  return stringTemplateParser(quizLimitMinutes > 0 ? timedQuiz : unTimedQuiz, {
    quizLimitMinutes,
    totalQuestions: totalQuestion,
    questionLabel: getQuestionLabel(totalQuestion),
  });
}

function sectionsSentence({ sectionSummary, totalSection }: QuizInstructionsConfig) {
  const { numberOfSections, numberOfQuestionsInSection, and } = texts().quizRevamp.instructions;
  const head = stringTemplateParser(numberOfSections, { totalSections: totalSection });
  const phrases = (sectionSummary ?? []).map(({ name, totalQuestion }) =>
    stringTemplateParser(numberOfQuestionsInSection, {
      sectionName: name,
      totalQuestion,
      questionLabel: getQuestionLabel(totalQuestion),
    }),
  );
  return phrases.length > 1 ? `${head} ${phrases.slice(0, -1).join(', ')} ${and} ${phrases.at(-1)}.` : head;
}

function getQuestionLabel(count: number) {
  const { questionSingular, questionPlural } = texts().quizRevamp.instructions;
  return count === 1 ? questionSingular : questionPlural;
}
