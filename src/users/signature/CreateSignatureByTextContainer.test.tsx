/*
 * Runs the container against a real store, with the request mocked and left pending until a test
 * settles it. The shared helper types a name, presses the button and changes the user before any
 * answer arrives; each test then chooses success or failure and checks the order of callbacks and
 * the stored user.
 */
import {combineReducers, configureStore} from '@reduxjs/toolkit';
import {act, fireEvent, render, screen} from '@testing-library/react-native';
import {Provider} from 'react-redux';
import {currentUserReducer} from '@/auth/currentUserReducer';
import {updateUser} from '@/core/actions/loginActions';
import {apiFetch} from '@/core/api/apiFetch';
import type {CurrentUser} from '@/core/records/currentUser';
import {themeReducer} from '@/ui/theme/themeReducer';
import {CreateSignatureByTextContainer} from './CreateSignatureByTextContainer';

jest.mock('@/core/api/apiFetch', () => ({apiFetch: jest.fn()}));
jest.mock('@/core/logging/log', () => ({error: jest.fn()}));

const user = {Id: 7, Name: 'Ann', Signature: null} as CurrentUser;

const createSignature = async () => {
  const reducer = combineReducers({currentUser: currentUserReducer, theme: themeReducer});
  const store = configureStore({reducer});
  store.dispatch(updateUser(user));
  // The promise's executor runs at once and replaces this placeholder before the helper returns.
  let answer: (how: Promise<unknown>) => void = () => {};
  jest.mocked(apiFetch).mockReturnValue(
    new Promise(resolve => {
      // Resolving with another promise adopts its outcome, so passing a rejected one makes the
      // request fail.
      answer = how => resolve(how as never);
    }),
  );
  // Keeps the callbacks in order. The signature entry is read from the store when the callback
  // runs, so it shows whether the record was updated by then.
  const steps: string[] = [];
  render(
    <Provider store={store}>
      <CreateSignatureByTextContainer
        isVisible
        close={() => steps.push('closed')}
        onSignatureCreated={() => steps.push(store.getState().currentUser?.Signature?.Value ?? '')}
      />
    </Provider>,
  );
  fireEvent.changeText(screen.getByLabelText('Your signature'), 'Ann');
  fireEvent.press(screen.getByRole('button', {name: 'Create'}));
  // Somebody sets another picture meanwhile.
  store.dispatch(updateUser({...user, AvatarUrl: 'new'}));
  // The async `act` lets the container's work after the answer and its state updates finish before
  // the expectations run.
  return {store, steps, answer: (how: Promise<unknown>) => act(async () => answer(how))};
};

it('a form is signed after the user has the signature; what else changed stays', async () => {
  const {store, steps, answer} = await createSignature();
  await answer(Promise.resolve({status: 200, data: {Value: '<svg/>'}}));
  expect(steps).toEqual(['<svg/>', 'closed']);
  expect(store.getState().currentUser).toEqual({
    ...user,
    AvatarUrl: 'new',
    Signature: {Value: '<svg/>'},
  });
});

it('nothing is signed when the signature could not be made', async () => {
  const {store, steps, answer} = await createSignature();
  await answer(Promise.reject(new Error('no answer')));
  expect(steps).toEqual(['closed']);
  expect(store.getState().currentUser?.Signature).toBeNull();
});
