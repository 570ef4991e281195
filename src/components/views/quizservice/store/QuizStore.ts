import { combineReducers, legacy_createStore as createStore } from '@reduxjs/toolkit';

import { questionViewSlice } from './questionViewSlice';
import { quizBaseSlice } from './quizBaseSlice';

const quizRootReducer = combineReducers({
  quizBaseState: quizBaseSlice.reducer,
  questionViewState: questionViewSlice.reducer,
});

export type QuizState = ReturnType<typeof quizRootReducer>;
export type QuizStore = ReturnType<typeof createQuizStore>;

/** The state of one opening of a quiz. Nothing of it is written to the device. */
export function createQuizStore() {
  const { getState, dispatch, subscribe } = createStore(quizRootReducer);
  let lastInLine: Promise<unknown> = Promise.resolve();

  /** Saves and the submission go out one after the other, so that none overtakes an earlier one. */
  function inTurn<Result>(send: () => Promise<Result>): Promise<Result> {
    const result = lastInLine.then(send);
    lastInLine = Promise.allSettled([result]);
    return result;
  }

  return { getState, dispatch, subscribe, inTurn };
}
