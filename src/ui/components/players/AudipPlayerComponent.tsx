/*
 * Draws a recording as one row: a button, the time played, a slider and the length. It has no
 * state; the position and flags come in as props, and presses and slider moves go out through
 * callbacks. The audio element sits in the same row and follows `isPlaying`, while its reports
 * pass through to the caller untouched.
 */
import type {Ref} from 'react';
import {ActivityIndicator, Platform, StyleSheet, View} from 'react-native';
import {AudioElement} from '@/platform/audio';
import type {MediaHandle, MediaProps} from '@/platform/audio/types';
import Icon from '../display/Icon';
import Text from '../display/Text';
import {getAudioTimeStringFromSeconds} from './playerTimes';
import {SeekSlider} from './SeekSlider';

/**
 * Exactly these callbacks are left in `reports` below and spread onto the audio element; a further
 * prop that isn't taken out by name would end up there too.
 */
type AudipPlayerComponentProps = Pick<
  MediaProps,
  'onProgress' | 'onSeek' | 'onPause' | 'onLoadStart' | 'onLoad' | 'onEnd' | 'onError'
> & {
  uri: string;
  isPlaying: boolean;
  isLoading: boolean;
  /**
   * In seconds. 0 means that the length isn't known yet: the slider is then left out, as it would
   * have no range.
   */
  duration: number;
  playSeconds: number;
  color: string;
  /**
   * Leaves out the audio element but neither the button nor the times, so a press can still reach
   * `startPlay`.
   */
  disabled: boolean;
  playerRef: Ref<MediaHandle>;
  startPlay: () => void;
  pausePlay: () => void;
  /**
   * Gets seconds, because the slider runs from 0 to `duration`: halfway through 8 seconds it
   * reports 4. It is called while the thumb moves, not just when it is let go.
   */
  onSliderEditing: (position: number) => void;
};

/** Larger letters would take the slider's room. */
const Time = ({seconds, color}: {seconds: number; color: string}) => (
  <Text maxFontSizeMultiplier={1.3} style={[styles.time, {color}]}>
    {getAudioTimeStringFromSeconds(seconds)}
  </Text>
);

export const AudipPlayerComponent = ({
  uri,
  isPlaying,
  isLoading,
  duration,
  playSeconds,
  color,
  disabled,
  playerRef,
  startPlay,
  pausePlay,
  onSliderEditing,
  ...reports
}: AudipPlayerComponentProps) => (
  <View style={styles.row}>
    <View style={styles.button}>
      {isLoading ? (
        <ActivityIndicator size={35} color={color} accessibilityLabel="Loading" />
      ) : (
        <Icon
          type="material-community"
          name={isPlaying ? 'pause-circle-outline' : 'play-circle-outline'}
          size={40}
          color={color}
          onPress={isPlaying ? pausePlay : startPlay}
          accessibilityLabel={isPlaying ? 'Pause' : 'Play'}
        />
      )}
    </View>
    {!disabled && <AudioElement {...reports} ref={playerRef} url={uri} isPaused={!isPlaying} />}
    <Time seconds={playSeconds} color={color} />
    {duration !== 0 && (
      <SeekSlider
        value={playSeconds}
        maximumValue={duration}
        color={color}
        maximumTrackTintColor="rgba(0,0,0,0.5)"
        thumbSize={20}
        onValueChange={onSliderEditing}
      />
    )}
    <Time seconds={duration} color={color} />
  </View>
);

/**
 * The button's box is 40 by 40 for the icon of 40 as well as for the spinner of 35, so the row
 * doesn't shift when loading begins or ends.
 */
const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 44},
  button: {width: 40, height: 40, alignItems: 'center', justifyContent: 'center'},
  // Digits of one width keep the slider still.
  time: {
    fontFamily: Platform.select({
      ios: 'Menlo-Regular',
      android: 'monospace',
      default: 'Menlo-Regular, Menlo, Consolas, monospace',
    }),
    fontSize: 13,
  },
});
