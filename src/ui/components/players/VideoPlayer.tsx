/*
 * Draws a film that fills its area, with layers above it: a pressable surface that shows or hides
 * the controls, then a spinner or failure text, then the control bar. It keeps no state; the
 * caller owns playback, position and visibility, and gets each press and finished slide through
 * callbacks. Props that aren't taken out by name go on to the video element.
 */
import type {Ref} from 'react';
import {ActivityIndicator, Pressable, StyleSheet, View} from 'react-native';
import {VideoElement} from '@/platform/video';
import type {MediaHandle, MediaProps} from '@/platform/video/types';
import {toInk} from '@/ui/theme/contrast';
import type {Theme} from '@/ui/theme/theme';
import {useInsets} from '@/ui/theme/useInsets';
import Icon from '../display/Icon';
import Text from '../display/Text';
import {SeekSlider} from './SeekSlider';

/** Over a dark film the bar turns grey, and takes half of this away. */
const INK_CONTRAST = 8;

type VideoPlayerProps = Pick<
  MediaProps,
  'url' | 'onLoadStart' | 'onLoad' | 'onProgress' | 'onPause' | 'onEnd' | 'onError'
> & {
  theme: Theme;
  isLoading: boolean;
  /**
   * Wins over `isLoading`: when both are set, the failure text shows and not the spinner.
   */
  isBroken: boolean;
  /**
   * Receives the video element's handle, through which the caller can seek; nothing in this
   * component uses it.
   */
  player: Ref<MediaHandle>;
  paused: boolean;
  /**
   * Governs the bar alone. The failure text and the spinner show without it.
   */
  showControls: boolean;
  /**
   * A share of the film from 0 to 1, not seconds: 30 seconds into a film of 120 is 0.25.
   */
  value: number;
  /**
   * Ready for display, like `duration`; the bar only puts a slash between the two.
   */
  playerCurrentTime: string;
  duration: string;
  playOrStop: () => void;
  /**
   * Called by a press on the free area. The bar lies above that surface, so presses on its button
   * and slider don't hide it.
   */
  toggleShowControls: () => void;
  /**
   * Gets the same share from 0 to 1, and only once the thumb is let go; the caller has to turn it
   * into a time. During the slide nothing is reported.
   */
  onSlidingCompleted: (value: number) => void;
};

/**
 * The order of the elements is their order in depth, since they overlap. The loading and failure
 * layer covers the whole area too, but lets touches through, so a press there still brings up the
 * controls.
 */
export const VideoPlayer = ({
  theme,
  isLoading,
  isBroken,
  player,
  paused,
  showControls,
  value,
  playerCurrentTime,
  duration,
  playOrStop,
  toggleShowControls,
  onSlidingCompleted,
  ...media
}: VideoPlayerProps) => {
  // Asks for more contrast than `toInk` gives by default, because the bar lets 30 per cent of the
  // film shine through its white.
  const color = toInk(theme.colors.primary, INK_CONTRAST);
  const insets = useInsets();
  return (
    <View style={styles.area}>
      <VideoElement {...media} ref={player} isPaused={paused} style={StyleSheet.absoluteFill} />
      <Pressable
        role="button"
        aria-label={showControls ? 'Hide controls' : 'Show controls'}
        onPress={toggleShowControls}
        style={StyleSheet.absoluteFill}
      />
      {(isLoading || isBroken) && (
        <View style={styles.state} pointerEvents="none">
          {isBroken ? (
            <Text role="alert" style={styles.failure}>
              Can't play the video. Press play to try again.
            </Text>
          ) : (
            <ActivityIndicator size="large" color="#999" accessibilityLabel="Loading" />
          )}
        </View>
      )}
      {showControls && (
        <View
          style={[
            styles.bar,
            {left: insets.left + 8, right: insets.right + 8, bottom: insets.bottom + 8},
          ]}
        >
          <Icon
            type="material-community"
            name={paused ? 'play' : 'pause'}
            size={34}
            color={color}
            onPress={playOrStop}
            accessibilityLabel={paused ? 'Play' : 'Pause'}
          />
          <SeekSlider
            value={value}
            maximumValue={1}
            color={color}
            maximumTrackTintColor="grey"
            thumbSize={14}
            onSlidingComplete={onSlidingCompleted}
          />
          <Text maxFontSizeMultiplier={1.3} style={[styles.time, {color}]}>
            {playerCurrentTime}/{duration}
          </Text>
        </View>
      )}
    </View>
  );
};

/**
 * The slider takes the width that the time leaves, so digits of equal width keep it from twitching
 * as the seconds change.
 */
const styles = StyleSheet.create({
  area: {flex: 1, overflow: 'hidden'},
  state: {...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', padding: 20},
  failure: {
    padding: 12,
    borderRadius: 10,
    overflow: 'hidden',
    textAlign: 'center',
    color: '#fff',
    backgroundColor: 'rgba(0, 0, 0, 0.7)',
  },
  bar: {
    position: 'absolute',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 8,
    borderRadius: 10,
    backgroundColor: 'rgba(255,255,255,0.7)',
  },
  time: {fontSize: 12, fontVariant: ['tabular-nums']},
});
