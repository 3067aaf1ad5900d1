/*
 * Runs the guard against a small real store and checks what is left of the waiting answers and the
 * sign-in. Each case presses one button of a mocked alert, then hands the guard a leaving step
 * that signs out or, as a failed one would, does nothing. The queue may be emptied only after a
 * sign-out that took place.
 */
import {configureStore, createReducer} from '@reduxjs/toolkit';
import {renderHook} from '@testing-library/react-native';
import type {PropsWithChildren} from 'react';
import {Provider} from 'react-redux';
import {logout} from '@/core/actions/loginActions';
import {discardWaitingWork} from '@/core/actions/sessionActions';
import {showAlert} from '@/platform/alert';
import {useLosingWorkGuard} from './useLosingWorkGuard';

jest.mock('@/platform/alert', () => ({showAlert: jest.fn()}));

const queues = (waiting: string[]) => ({
  pagesQueue: [],
  formAnswersQueue: waiting,
  failedToUploadPagesList: [],
  failedToUploadAnswersList: [],
});

// The default for `waiting` fills in only where a case leaves it out, so the empty list of the
// last case stays empty and no question is asked.
it.each([
  {name: 'agrees and signs out', answer: 'Yes', isDone: true, questions: 1, left: []},
  {name: 'agrees, but it fails', answer: 'Yes', isDone: false, questions: 1, left: ['answer']},
  {name: 'does not agree', answer: 'No', isDone: true, questions: 1, left: ['answer']},
  {name: 'has nothing to lose', waiting: [], isDone: true, questions: 0, left: []},
])('a user who $name', async ({answer, isDone, questions, left, waiting = ['answer']}) => {
  // Calls counted in an earlier case would otherwise add to `questions`.
  jest.mocked(showAlert).mockClear();
  jest
    .mocked(showAlert)
    .mockImplementation((_title, _message, buttons = []) =>
      buttons.find(({text}) => text === answer)?.onPress?.(),
    );
  const initialState = {
    appSettings: {isLoggedIn: true},
    session: {queues: queues(waiting)},
    forms: {keptAnswers: {byPlace: {}}},
    unsentMessages: {messages: []},
  };
  const store = configureStore({
    reducer: createReducer(initialState, builder => {
      builder
        .addCase(logout, state => {
          state.appSettings.isLoggedIn = false;
        })
        .addCase(discardWaitingWork, state => {
          state.session.queues = queues([]);
        });
    }),
  });
  const {result} = renderHook(useLosingWorkGuard, {
    wrapper: ({children}: PropsWithChildren) => <Provider store={store}>{children}</Provider>,
  });
  await result.current(async () => {
    // Without the dispatch the user is still signed in when the guard looks again, so 'answer'
    // must stay queued.
    if (isDone) {
      store.dispatch(logout());
    }
  });
  expect(showAlert).toHaveBeenCalledTimes(questions);
  expect(store.getState().session.queues.formAnswersQueue).toEqual(left);
  expect(store.getState().appSettings.isLoggedIn).toBe(!isDone || answer === 'No');
});
