/*
 * Shows an audio and a video player, each in an area as large as the window, and a column of voice
 * messages that take turns. The single audio player has editable arguments; the other stories have
 * none.
 */
import {type ReactNode, useState} from 'react';
import {type StyleProp, StyleSheet, useWindowDimensions, View, type ViewStyle} from 'react-native';
import {AudioPlayerContainer, VideoPlayerContainer} from '../../components/players';
import {samples} from '../samples';
import {type StoryGroup, story} from '../story';
import {Column} from './Column';

/**
 * The size comes from a hook and follows a rotation of the device. The given style is applied last
 * and so wins over size and centring.
 */
const WindowArea = ({style, children}: {style: StyleProp<ViewStyle>; children: ReactNode}) => {
  const {width, height} = useWindowDimensions();
  return <View style={[{width, height}, styles.centred, style]}>{children}</View>;
};

/** Only the message that plays holds media, as in a long chat. */
const VoiceMessages = () => {
  // Undefined at first, so all three players start disabled. When 'second' starts, it becomes
  // enabled and any other is disabled in the same render. The query added to each address makes
  // the three differ.
  const [playing, setPlaying] = useState<string>();
  return (
    <Column>
      {['first', 'second', 'third'].map(message => (
        <AudioPlayerContainer
          key={message}
          url={`${samples.sound}?${message}`}
          mmsDuration={6000}
          disabled={message !== playing}
          onPlayStart={() => setPlaying(message)}
        />
      ))}
    </Column>
  );
};

export const mediaPlayerStories: StoryGroup = {
  title: 'MediaPlayers',
  stories: [
    story({
      name: 'Audio',
      args: {color: '', disabled: false},
      controls: {color: 'color'},
      render: args => (
        <WindowArea style={styles.audio}>
          <AudioPlayerContainer {...args} url={samples.sound} />
        </WindowArea>
      ),
    }),
    story({name: 'VoiceMessages', render: () => <VoiceMessages />}),
    story({
      name: 'Video',
      render: () => (
        <WindowArea style={styles.video}>
          <VideoPlayerContainer url={samples.film} />
        </WindowArea>
      ),
    }),
  ],
};

const styles = StyleSheet.create({
  centred: {justifyContent: 'center'},
  audio: {paddingHorizontal: 10},
  video: {padding: 10, paddingBottom: 100},
});
