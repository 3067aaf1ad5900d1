/*
 * Lays up to four rows of marks over the corners of its children. The panels come after the
 * children, so they are drawn on top, and each is positioned absolutely within the area. A corner
 * with nothing to show draws no view.
 */
import {Children, type ReactNode} from 'react';
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';

type PanelProps = {
  children?: ReactNode;
  /** Of the place in which the box stands. */
  style?: StyleProp<ViewStyle>;
  /** Of the box itself. */
  childStyle?: StyleProp<ViewStyle>;
};

/** A row of marks; without any there is no box either. */
export const Panel = ({children, style, childStyle}: PanelProps) =>
  Children.toArray(children).length > 0 ? (
    <View pointerEvents="box-none" style={[styles.place, style]}>
      <View style={[styles.box, childStyle]}>{children}</View>
    </View>
  ) : null;

/**
 * Null, undefined and booleans count as empty, because Children.toArray drops them, so a caller
 * can pass `condition && mark`. An element that itself renders nothing still counts and leaves an
 * empty box.
 */
export type Corners = {
  topLeftPanel?: ReactNode;
  topRightPanel?: ReactNode;
  bottomLeftPanel?: ReactNode;
  bottomRightPanel?: ReactNode;
};

type CornersPanelsProps = Corners & {
  /** What the panels lie over. */
  children?: ReactNode;
  /**
   * Goes to the box of all four panels, while `style` goes to the area around everything.
   */
  childStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
};

export const CornersPanels = ({
  children,
  topLeftPanel,
  topRightPanel,
  bottomLeftPanel,
  bottomRightPanel,
  childStyle,
  style,
}: CornersPanelsProps) => (
  <View style={[styles.area, style]}>
    {children}
    <Panel style={styles.topLeft} childStyle={childStyle}>
      {topLeftPanel}
    </Panel>
    <Panel style={styles.topRight} childStyle={childStyle}>
      {topRightPanel}
    </Panel>
    <Panel style={styles.bottomLeft} childStyle={childStyle}>
      {bottomLeftPanel}
    </Panel>
    <Panel style={styles.bottomRight} childStyle={childStyle}>
      {bottomRightPanel}
    </Panel>
  </View>
);

const GAP = 4;

/**
 * bottomLeft is pinned on both sides, which limits its width to the area; its box can then shrink
 * instead of running out.
 */
const styles = StyleSheet.create({
  area: {flex: 1},
  place: {position: 'absolute', flexDirection: 'row'},
  box: {flexShrink: 1, flexDirection: 'row', alignItems: 'center', borderRadius: 6, padding: 4},
  topLeft: {top: GAP, left: GAP},
  topRight: {top: GAP, right: GAP, justifyContent: 'flex-end'},
  bottomLeft: {bottom: GAP, left: GAP, right: GAP},
  bottomRight: {bottom: GAP, right: GAP, justifyContent: 'flex-end'},
});
