import {configureStore, type UnknownAction} from '@reduxjs/toolkit';
import {act, fireEvent, render, screen} from '@testing-library/react-native';
import {Keyboard, type KeyboardEvent, Platform} from 'react-native';
import {Provider} from 'react-redux';
import {renameContentFailed, renameContentRequest} from '@/core/actions/sessionActions';
import {SessionPermission} from '@/core/permissions/permissionCodes';
import {rootReducer} from '@/core/store/rootReducer';
import {ChangeSessionTitleModalContainer} from './ChangeSessionTitleModalContainer';

jest.mock('@/core/logging/log', () => ({log: jest.fn()}));
beforeEach(() => jest.replaceProperty(Platform, 'OS', 'android'));
afterEach(() => jest.restoreAllMocks());

const edit = (text: string) => {
  const renamings: string[] = [];
  const fresh = rootReducer(undefined, {type: 'START'});
  const store = configureStore({
    preloadedState: {
      ...fresh,
      session: {
        ...fresh.session,
        content: {contentId: 5, name: 'Roof'},
        userSessionPermissionsLevel: [SessionPermission.RenameSession],
      },
    },
    reducer: (state: typeof fresh = fresh, action: UnknownAction) => {
      if (renameContentRequest.match(action)) {
        renamings.push(action.payload.description);
      }
      return rootReducer(state, action);
    },
    middleware: getDefault => getDefault({serializableCheck: false, immutableCheck: false}),
  });
  const listen = jest.spyOn(Keyboard, 'addListener');
  const {unmount} = render(
    <Provider store={store}>
      <ChangeSessionTitleModalContainer />
    </Provider>,
  );
  fireEvent.press(screen.getByText('Edit session name'));
  const field = screen.getByLabelText('Session name');
  fireEvent.changeText(field, text);
  const hideKeyboard = () => {
    const [, onHide] = listen.mock.calls.find(([event]) => event === 'keyboardDidHide') ?? [];
    onHide?.({} as KeyboardEvent);
  };
  return {store, renamings, field, unmount, hideKeyboard};
};

it.each<[string, (editing: ReturnType<typeof edit>) => void]>([
  ['the field', ({field}) => fireEvent(field, 'blur', {nativeEvent: {}})],
  ['the screen', ({unmount}) => unmount()],
  ['Android’s keyboard', ({hideKeyboard}) => act(hideKeyboard)],
])('a typed name counts once when %s goes first', (_, leave) => {
  const editing = edit('Chimney ');
  leave(editing);
  expect(editing.renamings).toEqual(['Chimney']);
  editing.unmount();
  expect(editing.renamings).toEqual(['Chimney']);
});

it('another name waits for the answer to the last one, or a refusal could bring back a refused name', () => {
  const {store, field} = edit('Chimney');
  fireEvent(field, 'blur', {nativeEvent: {}});
  fireEvent.press(screen.getByText('Edit session name'));
  expect(screen.queryByLabelText('Session name')).toBeNull();
  const request = {contentId: 5, description: 'Chimney', previousContentName: 'Roof'};
  act(() => void store.dispatch(renameContentFailed({request, error: new Error()})));
  fireEvent.press(screen.getByText('Edit session name'));
  expect(screen.getByLabelText('Session name').props.value).toBe('Roof');
});
