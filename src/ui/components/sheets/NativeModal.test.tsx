import {act, render, screen, within} from '@testing-library/react-native';
import {
  createContext,
  type ReactNode,
  type Ref,
  useContext,
  useEffect,
  useImperativeHandle,
  useRef,
} from 'react';
import {Text, View} from 'react-native';
import {Modal} from './Modal';
import {NoticesContext} from './NoticesPlace';
import {PageModal} from './PageModal';

type Layer = {window: Layer | null};
type WindowProps = {
  'aria-label': string;
  visible: boolean;
  onShow: () => void;
  onDismiss?: () => void;
  children: ReactNode;
  ref: Ref<object>;
};

const mockLayer = createContext<Layer>({window: null});
let mockSeen: string[] = [];

/**
 * As on an iPhone: each layer, the screen or a window, has one window over it. It refuses a second one
 * without a word, and React Native asks only when `visible` changes.
 */
const mockWindow = ({'aria-label': label, visible, children, ref, ...on}: WindowProps) => {
  const below = useContext(mockLayer);
  const own = useRef<Layer>({window: null}).current;
  const isAskedFor = useRef(false);
  const ask = (isWanted: boolean) => {
    if (isAskedFor.current === isWanted) {
      return;
    }
    isAskedFor.current = isWanted;
    if (!isWanted) {
      if (below.window === own) {
        below.window = null;
        mockSeen.push(`${label} goes`);
      }
      on.onDismiss?.();
    } else if (below.window) {
      mockSeen.push(`${label} is refused`);
    } else {
      below.window = own;
      mockSeen.push(`${label} comes`);
      on.onShow();
    }
  };
  const latest = useRef(ask);
  latest.current = ask;
  useImperativeHandle(ref, () => ({
    setNativeProps: (props: {visible: boolean}) => latest.current(props.visible),
  }));
  useEffect(() => latest.current(visible), [visible]);
  useEffect(() => () => latest.current(false), []);
  return (
    <mockLayer.Provider value={own}>
      <View aria-label={label}>{children}</View>
    </mockLayer.Provider>
  );
};
jest.mock('react-native/Libraries/Modal/Modal', () => ({
  __esModule: true,
  default: (props: WindowProps) => mockWindow(props),
}));

const Content = ({onMount}: {onMount: () => void}) => {
  useEffect(onMount, [onMount]);
  return null;
};

const Notices = () => <Text>Cannot load users</Text>;

const pass = (time: number) => act(() => jest.advanceTimersByTime(time));
const seen = () => mockSeen.splice(0);

beforeEach(() => {
  jest.useFakeTimers();
  mockSeen = [];
});
afterEach(() => jest.useRealTimers());

it('comes once the window that was in its way has gone, and leaves the others alone', () => {
  const onHide = jest.fn();
  const onMount = jest.fn();
  const draw = (isPageOpen: boolean, isUploading: boolean) => (
    <>
      <PageModal aria-label="Page" isVisible={isPageOpen} onClose={() => undefined}>
        <Modal aria-label="Menu" isVisible={isPageOpen} />
      </PageModal>
      <Modal aria-label="Upload" isVisible={isUploading} onModalHide={onHide}>
        <Content onMount={onMount} />
      </Modal>
    </>
  );
  const {rerender} = render(draw(true, false));
  pass(10_000);
  expect(seen().sort()).toEqual(['Menu comes', 'Page comes']);

  rerender(draw(true, true));
  pass(10_000);
  const refusals = seen();
  expect(new Set(refusals)).toEqual(new Set(['Upload is refused']));
  expect(refusals.length).toBeLessThan(10);

  rerender(draw(false, true));
  pass(10_000);
  expect(seen().filter(what => what.startsWith('Upload'))).toEqual(['Upload comes']);
  expect(onMount).toHaveBeenCalledTimes(1);
  expect(onHide).not.toHaveBeenCalled();

  rerender(draw(false, false));
  pass(10_000);
  expect(seen()).toEqual(['Upload goes']);
  expect(onHide).toHaveBeenCalledTimes(1);
});

it('leaves the notices where the user can read them until it comes', () => {
  const draw = (isPageOpen: boolean) => (
    <NoticesContext value={Notices}>
      <PageModal aria-label="Page" isVisible={isPageOpen} onClose={() => undefined}>
        {null}
      </PageModal>
      <Modal aria-label="Upload" isVisible />
    </NoticesContext>
  );
  const isIn = (window: string) =>
    within(screen.getByLabelText(window)).queryByText('Cannot load users') !== null;
  const {rerender} = render(draw(true));
  pass(10_000);
  expect([isIn('Page'), isIn('Upload')]).toEqual([true, false]);
  rerender(draw(false));
  pass(10_000);
  expect([isIn('Page'), isIn('Upload')]).toEqual([false, true]);
});
