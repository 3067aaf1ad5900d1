import {act, render} from '@testing-library/react-native';
import {Provider} from 'react-redux';
import type {ContentForm} from '@/core/records/form';
import {ANSWERS_UNSENT_MESSAGE} from '@/forms/formMessages';
import {startStore} from '@/testing/startStore';
import {createUnsentAnswers} from '../unsent/unsentAnswers';
import {SelectedFormMenu} from './SelectedFormMenu';
import {SelectedFormMenuContainer} from './SelectedFormMenuContainer';

jest.mock('@/core/logging/log', () => ({log: jest.fn()}));
jest.mock('./SelectedFormMenu', () => ({SelectedFormMenu: jest.fn(() => null)}));
jest.mock('@/users/signature', () => ({
  CreateSignatureModal: ({isVisible}: {isVisible: boolean}) => isVisible && 'Your signature',
}));

it('nobody writes a signature for a form that can’t be signed yet', () => {
  const store = startStore();
  const answer = {FormControlId: 1, Label: 'Gutter', Value: 'Loose', createdOn: ''};
  const unsent = createUnsentAnswers([answer], () => {});
  const {toJSON} = render(
    <Provider store={store}>
      <SelectedFormMenuContainer form={{contentFormId: 5} as ContentForm} unsent={unsent} />
    </Provider>,
  );
  act(() => jest.mocked(SelectedFormMenu).mock.lastCall?.[0].sign());
  expect(store.notices()).toEqual([ANSWERS_UNSENT_MESSAGE]);
  expect(toJSON()).toBeNull();
});
