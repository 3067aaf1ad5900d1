/*
 * Building blocks for the controls drawn over the camera picture: a bar with three places and the
 * buttons that fit into it. They hold no scanner state and report presses through callbacks; only
 * the switch remembers something, namely its own position.
 */
import {type ReactNode, useState} from 'react';
import {ActivityIndicator, type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';
import {ClearButton} from '@/ui/components/buttons';
import {Touchable} from '@/ui/components/buttons/Touchable';
import Icon from '@/ui/components/display/Icon';
import {useInsets} from '@/ui/theme/useInsets';

type ActionBarProps = {
  /**
   * An empty panel still takes its third of the width, which keeps the children in the middle.
   */
  leftPanel?: ReactNode;
  children?: ReactNode;
  rightPanel?: ReactNode;
  style?: StyleProp<ViewStyle>;
};

/** The band under the thumb, over the lower end of the picture. */
export const ActionBar = ({leftPanel, children, rightPanel, style}: ActionBarProps) => {
  // The inset becomes padding, so the dark band reaches the screen's edge while the buttons stay
  // above the system's own bar.
  const {bottom} = useInsets();
  return (
    <View style={[styles.bar, {paddingBottom: bottom}, style]}>
      <View style={styles.cells}>
        <View style={styles.cell}>{leftPanel}</View>
        <View style={styles.cell}>{children}</View>
        <View style={styles.cell}>{rightPanel}</View>
      </View>
    </View>
  );
};

/**
 * While isLoading is true the button shows a spinner instead of its icon and takes no presses, so
 * one command can't be sent twice.
 */
type ActionButtonProps = {name: string; isLoading: boolean; icon: ReactNode; onPress: () => void};

export const ActionButton = ({name, isLoading, icon, onPress}: ActionButtonProps) => (
  <Touchable
    accessibilityLabel={name}
    aria-busy={isLoading}
    disabled={isLoading}
    onPress={onPress}
    style={styles.round}
  >
    {isLoading ? <ActivityIndicator size="large" color="#fff" /> : icon}
  </Touchable>
);

export const TextButton = ({title, onPress}: {title: string; onPress: () => void}) => (
  <ClearButton title={title} onPress={onPress} titleStyle={styles.text} />
);

type CameraIndicatorProps = {
  name: string;
  icon: string;
  offIcon: string;
  /**
   * Read at the first render only. It has to match what the scanner shows at that moment, and a
   * later change of this prop doesn't move the switch.
   */
  initialValue?: boolean;
  onPress: () => void;
};

/** Counts its own presses: the scanner doesn't tell what it shows. */
export const CameraIndicator = ({
  name,
  icon,
  offIcon,
  initialValue = false,
  onPress,
}: CameraIndicatorProps) => {
  const [isOn, setIsOn] = useState(initialValue);
  return (
    <Touchable
      role="switch"
      aria-checked={isOn}
      accessibilityLabel={name}
      onPress={() => {
        setIsOn(!isOn);
        onPress();
      }}
      style={styles.indicator}
    >
      <Icon type="material-community" name={isOn ? icon : offIcon} size={28} color="#fff" />
    </Touchable>
  );
};

/**
 * The cells stop growing at 450 and are centred by the bar: on a screen 800 wide each cell gets
 * 150 and 175 stays free on both sides. The round button is a circle because its radius of 35 is
 * half its side of 70.
 */
const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    alignItems: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.5)',
  },
  cells: {flexDirection: 'row', width: '100%', maxWidth: 450, paddingVertical: 12},
  cell: {flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center'},
  round: {
    width: 70,
    height: 70,
    borderRadius: 35,
    borderWidth: 2,
    borderColor: '#fff',
    alignItems: 'center',
    justifyContent: 'center',
  },
  text: {color: '#fff'},
  indicator: {width: 44, height: 44, alignItems: 'center', justifyContent: 'center'},
});
