import {useRef, useState} from 'react';
import {WebView} from 'react-native-webview';
import {links} from '../links';
import type {WebPageProps} from './types';

const originOf = (address: string) => /^https?:\/\/[^/?#]+/i.exec(address)?.[0].toLowerCase();

/** A page of the web inside the app. */
export const WebPage = ({address, title, onMessage}: WebPageProps) => {
  const view = useRef<WebView<object>>(null);
  const isOwn = (url: string) => originOf(url) === originOf(address);
  /** Where the page is once it has loaded. Until then it may lead on to a host of its own. */
  const home = useRef<string>(undefined);
  const [opening, setOpening] = useState(1);
  // Phones that need memory end a page, and leave its place blank. iPhones say so of every page that
  // goes away, also of the one replaced here: it may not open yet another.
  const openAgain = () => setOpening(opening + 1);
  return (
    <WebView<object>
      key={opening}
      ref={view}
      onContentProcessDidTerminate={openAgain}
      onRenderProcessGone={openAgain}
      source={{uri: address}}
      accessibilityLabel={title}
      startInLoadingState
      // All come to the question below; the library would hand others to the phone, whatever they open.
      originWhitelist={['*']}
      onLoad={({nativeEvent}) => {
        home.current ??= originOf(nativeEvent.url);
      }}
      onShouldStartLoadWithRequest={({url, isTopFrame}) => {
        if (isTopFrame === false || onMessage) {
          return isTopFrame === false || isOwn(url);
        }
        const origin = originOf(url);
        if (home.current && origin && origin !== home.current && !isOwn(url)) {
          // The phone's browser shows whose page it is: here anybody's could pass for one of the app.
          void links.openPage(url);
          return false;
        }
        return Boolean(origin);
      }}
      setSupportMultipleWindows={false}
      onMessage={({nativeEvent}) => {
        const answer = isOwn(nativeEvent.url) ? onMessage?.(nativeEvent.data) : undefined;
        if (answer !== undefined) {
          view.current?.injectJavaScript(`window.onMessageFromMobile(${JSON.stringify(answer)});`);
        }
      }}
    />
  );
};
