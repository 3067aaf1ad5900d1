import {act, render, screen} from '@testing-library/react-native';
import {links} from '../links';
import {WebPage} from '.';

jest.mock('../links', () => ({links: {openPage: jest.fn()}}));
jest.mock('react-native-webview', () => ({WebView: jest.requireActual('react-native').View}));

it.each(['onContentProcessDidTerminate', 'onRenderProcessGone'])(
  'opens a page again that the phone has ended, once for each end: %s',
  event => {
    render(<WebPage address="https://models.example" title="House" />);
    const page = () => screen.getByLabelText('House');
    const first = page();
    const end = first.props[event];
    act(() => end());
    const second = page();
    expect(second).not.toBe(first);
    act(() => end());
    expect(page()).toBe(second);
    act(() => second.props[event]());
    expect(page()).not.toBe(second);
  },
);

it('opens other sites outside, once the viewer has loaded', () => {
  render(<WebPage address="https://viewer.example/a.pdf" title="Plan" />);
  const page = () => screen.getByLabelText('Plan').props;
  const mayOpen = (url: string) => page().onShouldStartLoadWithRequest({url, isTopFrame: true});
  expect(mayOpen('https://docs.example/a.pdf')).toBe(true);
  act(() => page().onLoad({nativeEvent: {url: 'https://docs.example/a.pdf'}}));
  expect(mayOpen('https://docs.example/a.pdf?page=2')).toBe(true);
  expect(links.openPage).not.toHaveBeenCalled();
  expect(mayOpen('https://attacker.example/sign-in')).toBe(false);
  expect(links.openPage).toHaveBeenCalledWith('https://attacker.example/sign-in');

  // Opened again, it begins where it did the first time.
  act(() => page().onContentProcessDidTerminate());
  expect(mayOpen('https://viewer.example/a.pdf')).toBe(true);
});
