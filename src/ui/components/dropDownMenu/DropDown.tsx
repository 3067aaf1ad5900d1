import {createContext, type ReactNode, useContext, useRef, useState} from 'react';
import {
  ScrollView,
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewInstance,
  type ViewStyle,
} from 'react-native';
import {palette} from '@/ui/theme/palette';
import {useInsets} from '@/ui/theme/useInsets';
import {Touchable} from '../buttons/Touchable';
import {useChosenAction} from '../sheets/actionSheetItems';
import {Modal} from '../sheets/Modal';

type Choose = (action: () => void) => void;

/** Entries find their menu through it, however deep their wrappers put them. */
const DropDownContext = createContext<Choose | null>(null);

type DropDownProps = {
  /** The anchor: always shown, and a tap on it opens the menu. */
  component: ReactNode;
  /** `DropDownItem` elements, also inside other elements. */
  children?: ReactNode;
  /** The menu ends at the anchor's right side instead of beginning at its left. */
  alignRight?: boolean;
  onToggle?: (isOpen: boolean) => void;
  /** Says what the menu is for where the anchor shows no text. */
  accessibilityLabel?: string;
};

const GAP = 6;
const EDGE = 8;

/** The place of the menu: below its anchor, or above it where there is more room. */
const getPlace = (
  anchor: {x: number; y: number; width: number; height: number},
  window: {width: number; height: number},
  insets: {top: number; bottom: number},
  alignRight?: boolean,
): StyleProp<ViewStyle> => {
  const roomAbove = anchor.y - GAP - insets.top - EDGE;
  const roomBelow = window.height - anchor.y - anchor.height - GAP - insets.bottom - EDGE;
  const isBelow = roomBelow >= Math.min(roomAbove, 240);
  return [
    isBelow
      ? {top: anchor.y + anchor.height + GAP, maxHeight: roomBelow}
      : {bottom: window.height - anchor.y + GAP, maxHeight: roomAbove},
    alignRight
      ? {
          left: EDGE,
          right: Math.max(EDGE, window.width - anchor.x - anchor.width),
          alignItems: 'flex-end',
        }
      : {left: Math.max(EDGE, anchor.x), right: EDGE, alignItems: 'flex-start'},
  ];
};

/** A small menu that opens from an anchor. */
export const DropDown = ({
  component,
  children,
  alignRight,
  onToggle,
  accessibilityLabel,
}: DropDownProps) => {
  const anchor = useRef<ViewInstance>(null);
  const window = useWindowDimensions();
  const insets = useInsets();
  const [isOpen, setIsOpen] = useState(false);
  const [place, setPlace] = useState<StyleProp<ViewStyle>>();
  const toggle = (isNowOpen: boolean) => {
    setIsOpen(isNowOpen);
    onToggle?.(isNowOpen);
  };
  const close = () => toggle(false);
  const {choose, runChosen} = useChosenAction(close);

  const open = () =>
    anchor.current?.measureInWindow((x, y, width, height) => {
      setPlace(getPlace({x, y, width, height}, window, insets, alignRight));
      toggle(true);
    });

  return (
    <>
      <View ref={anchor} collapsable={false}>
        <Touchable
          onPress={open}
          aria-expanded={isOpen}
          accessibilityLabel={accessibilityLabel}
          style={[styles.anchor, alignRight && styles.right]}
        >
          {component}
        </Touchable>
      </View>
      <Modal
        aria-label={accessibilityLabel ?? 'Choices'}
        isVisible={isOpen}
        onBackdropPress={close}
        onBackButtonPress={close}
        onModalHide={runChosen}
        placement="free"
      >
        <View style={[styles.place, place]} pointerEvents="box-none">
          <View role="menu" aria-label={accessibilityLabel ?? 'Choices'} style={styles.menu}>
            <ScrollView alwaysBounceVertical={false}>
              <DropDownContext value={choose}>{children}</DropDownContext>
            </ScrollView>
          </View>
        </View>
      </Modal>
    </>
  );
};

type DropDownItemProps = {onPress: () => void; children?: ReactNode};

/** One entry: a tap closes the menu and runs `onPress`. */
export const DropDownItem = ({onPress, children}: DropDownItemProps) => {
  const choose = useContext(DropDownContext);
  return (
    <Touchable
      role="menuitem"
      style={styles.item}
      pressedStyle={styles.pressed}
      onPress={() => (choose ? choose(onPress) : onPress())}
    >
      {children}
    </Touchable>
  );
};

const styles = StyleSheet.create({
  anchor: {minWidth: 44, minHeight: 44, alignItems: 'flex-start', justifyContent: 'center'},
  right: {alignItems: 'flex-end'},
  place: {position: 'absolute'},
  menu: {
    flexShrink: 1,
    maxWidth: '100%',
    paddingVertical: 6,
    borderRadius: 10,
    backgroundColor: palette.surface,
    boxShadow: '0 4px 20px rgba(0, 0, 0, 0.25)',
  },
  item: {
    minHeight: 44,
    minWidth: 110,
    justifyContent: 'center',
    paddingHorizontal: 16,
    paddingVertical: 6,
  },
  pressed: {backgroundColor: palette.ground},
});
