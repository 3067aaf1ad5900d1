/*
 * Plays out the wait of a form for a session that is being created, with the creator and the
 * search replaced by mocks. Form stands in for a parent that owns the chosen session and the
 * waiting flag, and shows both as one line of text. The mocks put the callbacks they receive into
 * two variables, so the test itself decides when a creation ends and when another session is
 * chosen. Each example reads the text twice: during the creation and after its end.
 */
import {act, fireEvent, render, screen} from '@testing-library/react-native';
import {type ReactNode, useState} from 'react';
import {Text} from 'react-native';
import {Provider} from 'react-redux';
import {apiFetch} from '@/core/api/apiFetch';
import type {SessionListEntry} from '@/sessions/state/sessionListRecords';
import {startStore} from '@/testing/startStore';
import {CalendarAttachSessionContainer} from './CalendarAttachSessionContainer';

jest.mock('@/core/api/apiFetch', () => ({apiFetch: jest.fn()}));
jest.mock('@/core/services', () => ({authService: {getCaller: () => 'me'}}));

/**
 * Unset until "Create new" is pressed: only then does the mocked creator store its onCreate here.
 * Calling it later is the end of the creation.
 */
let endCreation: (contentId?: number, isToOpen?: boolean) => void;
jest.mock('@/sessions/creation/SessionCreatorContainer', () => ({
  SessionCreatorContainer: (props: {
    render: (create: () => void, isCreating: boolean) => ReactNode;
    onCreate: typeof endCreation;
  }) =>
    props.render(() => {
      endCreation = props.onCreate;
    }, false),
}));
/**
 * Set anew at each render of the mocked modal, so the test can choose a session without opening
 * the search.
 */
let choose: (session: SessionListEntry) => void;
jest.mock('@/sessions/search/SessionSearchModal', () => ({
  SessionSearchModal: ({onAddSession}: {onAddSession: typeof choose}) => {
    choose = onAddSession;
    return null;
  },
}));
jest.mock('@/sessions/search/SessionSearchModalItemContainer', () => ({
  SessionSearchModalItemContainer: () => null,
}));
jest.mock('@/sessions/state/sessionsSelectors', () => ({
  isCreateSessionAvailableSelector: () => () => true,
}));

const Form = () => {
  const [session, setSession] = useState<SessionListEntry | null>(null);
  const [isAwaited, setIsAwaited] = useState(false);
  return (
    <>
      <Text testID="form">{`${session?.id ?? 'none'}, ${isAwaited ? 'waits' : 'ready'}`}</Text>
      <CalendarAttachSessionContainer
        currentSession={session}
        onChangeSession={setSession}
        onAwaitSession={setIsAwaited}
      />
    </>
  );
};

it.each([
  {isOtherChosen: false, during: 'none, waits', after: '7, ready'},
  {isOtherChosen: true, during: '3, ready', after: '3, ready'},
])('a form waits for its new session, unless another is chosen: $isOtherChosen', async example => {
  // The answer holds no sessions, so a lookup of session 7 in it finds nothing. The first example
  // must still end with "7, ready".
  jest.mocked(apiFetch).mockResolvedValue({status: 200, data: []});
  const store = startStore();
  render(<Form />, {
    wrapper: ({children}) => <Provider store={store}>{children}</Provider>,
  });
  const form = () => screen.getByTestId('form').props.children;
  fireEvent.press(screen.getByText('Create new'));
  if (example.isOtherChosen) {
    // In the second example 3 is chosen while 7 is still being made. The text turns to "3, ready"
    // at once, and the late end of 7 must not replace it. Form reads nothing but the id, hence the
    // cast.
    act(() => choose({id: 3} as SessionListEntry));
  }
  expect(form()).toBe(example.during);
  // The async act lets the promises and state updates that follow the end settle before the text
  // is read again.
  await act(async () => endCreation(7, true));
  expect(form()).toBe(example.after);
});
