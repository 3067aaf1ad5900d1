import {act, fireEvent, render, screen} from '@testing-library/react-native';
import {AppState} from 'react-native';
import {Provider} from 'react-redux';
import {ChatTopic} from '@/core/records/chatTopics';
import {startStore} from '@/testing/startStore';
import {InputMessageContainer} from './InputMessageContainer';
import {unsentMessagesSelector} from './unsentMessages';

jest.mock('./recorder/AudioRecorderContainer', () => ({AudioRecorderContainer: () => null}));

const open = () => {
  const store = startStore({state: {session: {content: {contentId: 7} as never}}});
  const draw = (receiverId: number | null) => (
    <Provider store={store}>
      <InputMessageContainer
        key={receiverId}
        topicId={7}
        topicType={ChatTopic.Session}
        receiverId={receiverId}
        messagesList={[]}
        isListWhole
        loadNewest={() => undefined}
      />
    </Provider>
  );
  return {...store, draw, rerender: render(draw(12)).rerender};
};
const field = () => screen.getByLabelText('Type your message here...');

it('keeps what is half written for one person out of the field for everybody', () => {
  const {draw, rerender} = open();
  fireEvent.changeText(field(), 'Only for y');
  rerender(draw(null));
  expect(field()).toHaveProp('value', '');
  rerender(draw(12));
  expect(field()).toHaveProp('value', 'Only for y');
});

it('keeps the half messages of all chats that close in the same moment', () => {
  jest.useFakeTimers();
  const store = startStore({state: {session: {content: {contentId: 7} as never}}});
  const fields = [ChatTopic.Session, ChatTopic.Page].map(topicType => {
    const field = render(
      <Provider store={store}>
        <InputMessageContainer
          topicId={7}
          topicType={topicType}
          messagesList={[]}
          isListWhole
          loadNewest={() => undefined}
        />
      </Provider>,
    );
    fireEvent.changeText(field.getByLabelText('Type your message here...'), `About ${topicType}`);
    return field;
  });
  for (const field of fields) {
    field.unmount();
  }
  const kept = unsentMessagesSelector(store.getState()).map(({text}) => text);
  expect(kept).toEqual(['About 1', 'About 2']);
});

it('has half a message in the state before the system can end the app, and once', () => {
  const listen = jest.spyOn(AppState, 'addEventListener');
  const {getState} = open();
  // An iPhone that is locked tells of both before anything is drawn.
  const leaveApp = (...statuses: ('inactive' | 'background')[]) =>
    act(() => {
      for (const status of statuses) {
        for (const [, tell] of listen.mock.calls) {
          tell(status);
        }
      }
    });
  const kept = () => unsentMessagesSelector(getState()).map(({text}) => text);
  fireEvent.changeText(field(), 'Half a');
  leaveApp('inactive', 'background');
  expect(kept()).toEqual(['Half a']);
  fireEvent.changeText(field(), 'Half a message');
  leaveApp('inactive');
  leaveApp('background');
  expect(kept()).toEqual(['Half a message']);
  fireEvent.changeText(field(), '');
  expect(kept()).toEqual([]);
});
