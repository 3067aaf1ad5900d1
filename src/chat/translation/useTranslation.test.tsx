import {renderHook, waitFor} from '@testing-library/react-native';
import type {ReactNode} from 'react';
import {Provider} from 'react-redux';
import {apiFetch} from '@/core/api/apiFetch';
import {startStore} from '@/testing/startStore';
import {useTranslation} from './useTranslation';

jest.mock('@/core/api/apiFetch', () => ({apiFetch: jest.fn()}));

it.each([
  {text: 'Good day', answer: 'Guten Tag', shown: 'Guten Tag'},
  {text: '1.50', answer: 1.5, shown: '1.50'},
  {text: '0', answer: 0, shown: '0'},
])('"$text" reads "$shown" in German', async ({text, answer, shown}) => {
  jest.mocked(apiFetch).mockResolvedValue({status: 200, data: answer});
  const store = startStore({
    state: {
      appSettings: {tenantSettings: {isTranslationEnabled: true}},
      translator: {language: {id: 'de', name: 'German'}},
    },
  });
  const wrapper = ({children}: {children: ReactNode}) => (
    <Provider store={store}>{children}</Provider>
  );
  const {result} = renderHook(() => useTranslation(1, text, true), {wrapper});
  await waitFor(() => expect(result.current).toMatchObject({shownText: shown, isTranslated: true}));
});
