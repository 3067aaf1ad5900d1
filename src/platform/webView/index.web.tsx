import {useEffect, useEffectEvent, useRef, useState} from 'react';
import {ActivityIndicator, StyleSheet, View} from 'react-native';
import type {WebPageProps} from './types';

/**
 * A page of the web in a frame. No script of ours can run in a page from elsewhere, so the answers
 * are posted to it; the page hands them to its function itself.
 */
export const WebPage = ({address, title, onMessage}: WebPageProps) => {
  const frame = useRef<HTMLIFrameElement>(null);
  const [isLoading, setIsLoading] = useState(true);
  const answer = useEffectEvent((text: string) => onMessage?.(text));
  useEffect(() => {
    const {origin} = new URL(address, window.location.href);
    const receive = ({source, origin: sender, data}: MessageEvent) => {
      const page = frame.current?.contentWindow;
      if (page && source === page && sender === origin && typeof data === 'string') {
        const text = answer(data);
        if (text !== undefined) {
          page.postMessage(text, origin);
        }
      }
    };
    window.addEventListener('message', receive);
    return () => window.removeEventListener('message', receive);
  }, [address]);
  return (
    <View style={styles.area}>
      <iframe
        ref={frame}
        src={address}
        title={title}
        onLoad={() => setIsLoading(false)}
        style={{flex: 1, border: 0, backgroundColor: '#fff'}}
      />
      {isLoading && (
        <ActivityIndicator
          size="large"
          color="#000"
          accessibilityLabel="Loading"
          style={StyleSheet.absoluteFill}
        />
      )}
    </View>
  );
};

const styles = StyleSheet.create({area: {flex: 1}});
