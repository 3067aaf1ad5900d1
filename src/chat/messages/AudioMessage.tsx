import {createContext, type ReactNode, useContext, useMemo, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {AudioPlayerContainer} from '@/ui/components/players';

const PlayingAudioUrlContext = createContext({
  playingAudioUrl: '',
  playUrl: (_url: string): void => undefined,
});

/** In each list of messages one recording plays at a time. */
export const PlayingAudioUrlProvider = ({children}: {children: ReactNode}) => {
  const [playingAudioUrl, playUrl] = useState('');
  const playing = useMemo(() => ({playingAudioUrl, playUrl}), [playingAudioUrl]);
  return <PlayingAudioUrlContext value={playing}>{children}</PlayingAudioUrlContext>;
};

export const AudioMessage = ({url, mmsDuration}: {url: string; mmsDuration: number}) => {
  const {playingAudioUrl, playUrl} = useContext(PlayingAudioUrlContext);
  return (
    <View style={styles.player}>
      <AudioPlayerContainer
        url={url}
        mmsDuration={mmsDuration}
        disabled={url !== playingAudioUrl}
        onPlayStart={() => playUrl(url)}
      />
    </View>
  );
};

const styles = StyleSheet.create({player: {minWidth: 200, paddingHorizontal: 6}});
