import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { dismissNotice } from '@/components/notice/showNotice';
import { Pager } from '@/components/pager/Pager';
import { NewObjectiveQuizView } from '@/components/views/quizservice/NewObjectiveQuizView';
import type { QuizServiceSettings } from '@/components/views/quizservice/records';
import { QuizStoreProvider } from '@/components/views/quizservice/store/QuizStoreProvider';
import { OfflineStore } from '@/core/OfflineStore';
import { session } from '@/core/state/session';
import { ApplicationSettingIds } from '@/core/tables/applicationSettingIds';

import { playerProps } from './playerProps';
import { type SentRequest, stubServer } from './server';
import { signIn } from './signIn';

export const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

/** Of several with that text, the last: a dialogue's. */
export async function press(...names: (string | RegExp)[]) {
  for (const name of names) {
    const control = screen.getAllByText(name).at(-1)!;
    await act(async () => fireEvent.press(control));
    await pass(600);
  }
}

/** By its number. */
export async function swipeTo(question: number) {
  await act(async () => fireEvent(screen.UNSAFE_getByType(Pager), 'indexChange', question - 1));
  await pass(0);
}

export async function leave() {
  await screen.unmount();
  await pass(600);
}

type Call =
  'activity' | 'status' | 'languages' | 'instruction' | 'start' | 'save' | 'submit' | 'token' | 'usage';

const PATHS: Record<Call, string> = {
  activity: 'getActivityById/11/false?isHostedModule=false&moduleId=7&V=',
  status: 'quiz-learners/Q/processing-status?sessionId=',
  languages: 'quizzes/Q/available-languages',
  instruction: 'quiz-learners/Q/instruction',
  start: 'quiz-revamp/quiz-learners//start-quiz',
  submit: 'quiz-learners/Q/submit-all',
  token: 'quiz-learners/Q/update-examiner-token',
  save: 'quiz-learners/Q?',
  usage: 'updateAnalytics',
};

/** Takes the place of the usual answer, and may hand that on. */
type Interference = (usual: () => unknown) => unknown;

/** A service with one quiz of three questions, "q1" to "q3". Their options are "1a", "1b"…; "a" is right. */
export function quizService(
  settings: Partial<QuizServiceSettings> = {},
  held: Record<string, number[]> = {},
) {
  const reveals = settings.revealQuestionType === 1 || settings.revealAnswersForCorrect;
  const questionOf = (number: number, isTold = reveals && !!held[`q${number}`]) => ({
    questionId: `q${number}`,
    type: 1,
    text: `q${number}`,
    chosenAnswerIdsByLearner: held[`q${number}`],
    answerExplanation: isTold ? `Because of ${number}` : null,
    answers: [...'ab'].map((letter, index) => ({
      optionNumber: index + 1,
      text: number + letter,
      isActive: false,
      isCorrect: isTold ? index === 0 : null,
    })),
  });
  const quizData = (isTold?: boolean) => ({
    settings: { timeLimitMinutes: 0, ...settings },
    sections: [
      { sectionId: 's', title: 'All', questions: [1, 2, 3].map((each) => questionOf(each, isTold)) },
    ],
    remainTimeInSeconds: 60,
  });

  const usual: Record<Call, (request: SentRequest) => unknown> = {
    activity: () => ({ analyticsId: 5, metaInformation: '{"quizId":"Q"}' }),
    status: () => ({ isProcessing: false, isStarting: Object.keys(held).length > 0, lastQuizResult: null }),
    languages: () => ['de'],
    instruction: () => ({ quizLimitMinutes: 0, totalQuestion: 3, totalSection: 1, customInstruction: null }),
    start: () => ({
      isProcessing: false,
      quizData: quizData(),
      learnerState: { participantRoomId: 'room', questionId: ['q1', 'q2', 'q3'].find((id) => !held[id]) },
    }),
    save({ body }) {
      const { questionId, chosenAnswerIds } = JSON.parse(body!);
      held[questionId] = chosenAnswerIds;
      return { isSuccess: true, questionConcept: questionOf(Number(questionId[1])) };
    },
    submit: () => ({
      isSuccess: true,
      leftAttempts: 2,
      visibilityOfReAttemptButton: true,
      visibilityOfReviewButton: true,
      summaryResult: [{ isMainScoreRate: true, isPassed: Object.values(held).join() === '1,1,1' }],
      quizData: quizData(true),
    }),
    token: () => '',
    usage: () => true,
  };

  const waiting: { call: Call; interfere: Interference }[] = [];
  const log: (SentRequest & { call: Call })[] = [];
  function answer(call: Call, request: SentRequest) {
    log.push({ ...request, call });
    const index = waiting.findIndex((each) => each.call === call);
    return index < 0
      ? usual[call](request)
      : waiting.splice(index, 1)[0]!.interfere(() => usual[call](request));
  }
  stubServer(
    Object.fromEntries(
      (Object.keys(PATHS) as Call[]).map((call) => [
        PATHS[call],
        (request: SentRequest) => answer(call, request),
      ]),
    ),
  );

  const once = (call: Call, interfere: Interference) => void waiting.push({ call, interfere });
  return {
    held,
    once,
    to: (call: Call) => log.filter((each) => each.call === call),
    /** The next such call is answered when the returned function is called. */
    hold(call: Call) {
      let release!: () => void;
      const released = new Promise<void>((resolve) => (release = resolve));
      once(call, (answerUsually) => released.then(answerUsually));
      return () => (release(), pass(600));
    },
  };
}

/** Needs fake timers. The organisation has English and French. */
export async function openPlayer() {
  const system = { clientDefaults: { contentLanguages: ['en', 'fr'] } };
  signIn({ settings: { [ApplicationSettingIds.SYSTEM_CONFIGURATION]: system } });
  const player = playerProps({ activityType: 13 });
  await render(
    <QuizStoreProvider>
      <NewObjectiveQuizView {...player} />
    </QuizStoreProvider>,
  );
  await pass(600);
  return player;
}

export async function startQuiz(settings?: Partial<QuizServiceSettings>) {
  const service = quizService(settings);
  await openPlayer();
  await press('Start Quiz');
  return service;
}

/** Call it at the top of a test file. What a test leaves, on its way or on the device, doesn't reach the next. */
export function quizServiceRig() {
  beforeEach(() => jest.useFakeTimers());
  afterEach(async () => {
    await pass(200_000);
    await OfflineStore.removeWorkFor(session.user!, 'Q');
    dismissNotice();
    jest.restoreAllMocks();
    jest.useRealTimers();
  });
}
