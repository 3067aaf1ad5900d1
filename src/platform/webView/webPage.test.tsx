import {act, render, screen} from '@testing-library/react-native';
import {WebPage} from '.';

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
