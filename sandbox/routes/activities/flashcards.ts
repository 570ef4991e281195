import { AnswerStates } from '../../decks/Card';
import { judge } from '../../decks/cardResponses';
import { cardAnswer, deckOf } from '../../decks/deckOf';
import { ActivityTypes } from '../../records/activities';
import { usageOf } from '../../records/usages';
import { checkedBody, is } from '../../server/checkedBody';
import { checkedQuery, FLAG, WHOLE } from '../../server/checkedQuery';
import { refuse } from '../../server/failures';
import { parsed } from '../../server/parsed';
import { routeGroup } from '../../server/routeGroup';
import { openActivity, ownActivity } from './openActivity';

export const flashcards = routeGroup();

flashcards.get('/api/flashcards/getFlashCardActivity/:id/:isTracked{(?:true|false)}', (c) => {
  const { activity, usage, visit } = openActivity(c, c.req.param('id'), ActivityTypes.FLASHCARD);
  const { look, cards } = deckOf(activity);
  return c.json({
    ...visit,
    activityId: activity.activityId,
    isMandatory: activity.isMandatory,
    isPublished: true,
    isValid: true,
    activityMetaData: JSON.stringify(look),
    flashcardPages: cards.map((card) => cardAnswer(card, usage.cardResponses?.[card.id])),
  });
});

const isClosed = (value: unknown): value is number =>
  value === AnswerStates.ANSWERED || value === AnswerStates.TIMED_OUT;

flashcards.post('/api/flashcards/saveQuestionResponse/:id', async (c) => {
  const { records, user } = c.var;
  checkedQuery(c, { isHostedModule: FLAG, moduleId: WHOLE });
  const questionId = Number(c.req.param('id'));
  const activity = ownActivity(c, Math.floor(questionId / 100));
  const card = deckOf(activity).cards.find(({ id }) => id === questionId);
  if (!card?.question) refuse(404, 'No such question.');

  const { question } = card;
  const response = await checkedBody(c, {
    answerState: isClosed,
    isCorrect: is.flag,
    score: is.number,
    timeSpent: is.number,
    answer: is.text,
    pastAttemptsCount: is.number,
    pastAttempts: Array.isArray,
  });
  const isRight =
    judge(card, question, parsed(response.answer || '[]')) ??
    refuse(400, 'This is no answer to this question.');
  const isTimedOut = response.answerState === AnswerStates.TIMED_OUT;
  if (isTimedOut && !question.duration) refuse(400, 'This question has no time limit.');
  if (response.isCorrect !== (isRight && !isTimedOut))
    refuse(400, "isCorrect doesn't agree with the answer.");
  // A choice that was pending at the time-out isn't sent, but earns its points.
  const scores = isTimedOut
    ? [question.score, question.negativeScore]
    : [isRight ? question.score : question.negativeScore];
  if (!scores.includes(response.score)) refuse(400, "score doesn't agree with the answer.");
  if (response.pastAttemptsCount !== response.pastAttempts.length)
    refuse(400, "pastAttemptsCount doesn't count pastAttempts.");
  if (response.pastAttemptsCount > question.reattemptCount) refuse(400, 'No attempts are left.');

  const usage = usageOf(records, user, activity);
  usage.cardResponses = { ...usage.cardResponses, [questionId]: response };
  return c.json(true);
});
