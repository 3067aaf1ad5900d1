/*
 * Collects stories for buttons, avatars, a cached image, a signature and the buttons of a call,
 * often with several states side by side. Stories that need only their arguments are rendered
 * inline, while the larger set of buttons has its own component because it uses a ref. Presses are
 * logged with the name of the control where a story has several, so that the lines can be told
 * apart.
 */
import {useRef} from 'react';
import {StyleSheet, View} from 'react-native';
import {communityIcon} from '@/ui/components/display/Icon';
import {
  AlertHostButton,
  AnimatedButton,
  type AnimatedButtonForwardingHandler,
  ClearButton,
  FilterButton,
  MapButton,
  OutlineButton,
  RaisedButton,
} from '../../components/buttons';
import CachedImage from '../../components/cachedImage';
import AvatarWithInitials from '../../components/display/AvatarWithInitials';
import CheckBox from '../../components/display/CheckBox';
import DialerButton from '../../components/display/DialerButton';
import MenuIcon from '../../components/display/MenuIcon';
import PulseAnimation from '../../components/display/PulseAnimation';
import {SignaturePreview} from '../../components/display/SignaturePreview';
import {EmptyListText} from '../../components/layout/EmptyListText';
import {samples} from '../samples';
import {type LogAction, story} from '../story';
import {Column} from './Column';

const MoreButtons = ({log}: {log: LogAction}) => {
  // The floating button is shown and hidden through calls on this handle, not through a prop. The
  // handle is null until the button is mounted, hence the optional calls. The button itself is
  // placed beside the column and not in it, so it doesn't scroll with the other controls.
  const floating = useRef<AnimatedButtonForwardingHandler>(null);
  // Runs while rendering and returns the real handler: press('Map') logs nothing yet, and the
  // function it returns logs 'Pressed' with 'Map' on each press.
  const press = (name: string) => () => log('Pressed', name);
  return (
    <>
      <Column>
        <ClearButton title="Clear" onPress={press('Clear')} />
        <RaisedButton title="Loading" loading />
        <RaisedButton
          title="A title that is longer than the button is wide, whatever the phone"
          icon={communityIcon('camera')}
          onPress={press('Long')}
        />
        <View style={styles.row}>
          <AlertHostButton />
          <FilterButton onPress={press('Filter')} />
          <FilterButton isHighlighted onPress={press('Filter')} />
          <MapButton name="map" accessibilityLabel="Map" onPress={press('Map')} />
          <MenuIcon onPress={press('Menu')} />
          <CheckBox checked accessibilityLabel="Ticked" onPress={press('CheckBox')} />
        </View>
        <OutlineButton
          title="Show the floating button"
          onPress={() => floating.current?.showButton()}
        />
        <OutlineButton title="Hide it" onPress={() => floating.current?.hideButton()} />
      </Column>
      <AnimatedButton ref={floating} onPress={press('Floating')} />
    </>
  );
};

export const displayStories = [
  story({
    name: 'AvatarStates',
    args: {title: 'Ann Lee'},
    // One edit of the title reaches the first five avatars, which differ in shape, colour,
    // deletion mark and picture source. The last has only an icon and stays as it is.
    render: ({title}) => (
      <View style={[styles.row, styles.centred]}>
        <AvatarWithInitials title={title} />
        <AvatarWithInitials title={title} isRounded={false} />
        <AvatarWithInitials title={title} color="red" />
        <AvatarWithInitials title={title} source={{uri: samples.picture}} isDeletedAvatar />
        <AvatarWithInitials title={title} source={{uri: 'http://example.org/picture.jpg'}} />
        <AvatarWithInitials icon={communityIcon('account-multiple')} />
      </View>
    ),
  }),
  story({
    name: 'CachedImage',
    args: {imageUrl: samples.picture},
    // The address is an argument, so another one can be typed in the options. Width and height are
    // fixed in the style, since a remote picture has no known size before it loads.
    render: ({imageUrl}) => (
      <CachedImage
        imageUrl={imageUrl}
        folderName="catalogue"
        style={styles.picture}
        placeholder={<EmptyListText text="No picture" />}
      />
    ),
  }),
  story({
    name: 'Signature',
    args: {
      signature:
        '<svg xmlns="http://www.w3.org/2000/svg" height="100" width="300"><text font-family="Mr Dafoe" font-size="20" x="50%" y="55%" text-anchor="middle">Ann Lee</text></svg>',
    },
    // The argument is SVG markup and can be edited as text. In the initial one the name is
    // anchored by its middle at x 50% of 300, which is 150, and y 55% of 100, which is 55.
    render: ({signature}) => <SignaturePreview signature={signature} />,
  }),
  story({name: 'MoreButtons', render: (_, log) => <MoreButtons log={log} />}),
  story({
    name: 'Call',
    // Only the Answer button is wrapped in the pulse. Both buttons log the same action and differ
    // in the detail.
    render: (_, log) => (
      <View style={styles.call}>
        <PulseAnimation size={60} maxScale={2} color="#3BC638" duration={1200}>
          <DialerButton
            title="Answer"
            icon="phone"
            color="#3BC638"
            onPress={() => log('Pressed', 'Answer')}
          />
        </PulseAnimation>
        <DialerButton
          title="Decline"
          icon="phone-hangup"
          color="#cf3636"
          onPress={() => log('Pressed', 'Decline')}
        />
      </View>
    ),
  }),
];

/**
 * Wrapping lets a row of avatars or buttons continue on the next line when the screen is narrow.
 */
const styles = StyleSheet.create({
  centred: {justifyContent: 'center'},
  row: {flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 12},
  call: {flexDirection: 'row', gap: 60, padding: 50, borderRadius: 16, backgroundColor: '#222'},
  picture: {width: 280, height: 180, borderRadius: 12},
});
