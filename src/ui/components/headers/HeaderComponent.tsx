import {StatusBar} from 'expo-status-bar';
import {memo, type ReactNode, useContext} from 'react';
import {StyleSheet, View} from 'react-native';
import {BetweenSidesContext, useWindowInsets} from '@/ui/theme/useInsets';
import {useTheme} from '@/ui/theme/useTheme';
import Text from '../display/Text';
import {HeaderBackIcon} from './HeaderBackIcon';
import {OfflineIndicator} from './OfflineIndicator';

export type HeaderProps = {
  title?: string;
  /** A smaller line under the title. */
  subTitle?: string;
  /** Shows every word of the title with a capital; on when left out. */
  applyTitleFormating?: boolean | null;
  /** What the back button does; without it the back button closes the session. */
  goBack?: () => void;
  /** Leaves the left end empty. */
  isGoBackBlocked?: boolean;
  leftComponent?: ReactNode;
  centerComponent?: ReactNode;
  rightComponent?: ReactNode;
  disableOfflineIndicator?: boolean;
  backgroundColor?: string;
  /** The bar doesn't reach under the system's bar at the top. */
  disableInsets?: boolean;
};

/** One line between two buttons must still tell where the user is. */
const MAX_TITLE_SCALE = 1.3;

/** The bar at the top of every screen. */
const HeaderComponent = memo((props: HeaderProps) => {
  const {title = '', subTitle, applyTitleFormating = true, goBack, isGoBackBlocked} = props;
  const {top, left, right} = useWindowInsets();
  const isBetweenSides = useContext(BetweenSidesContext);
  const theme = useTheme();
  const backgroundColor = props.backgroundColor ?? theme.Header.backgroundColor;
  const hasOwnLeft = props.leftComponent !== undefined;
  const hasOwnCenter = props.centerComponent !== undefined;
  return (
    <View
      style={{
        backgroundColor,
        paddingTop: props.disableInsets ? 0 : top,
        // Its colour reaches the window's edges, what it holds doesn't.
        marginLeft: isBetweenSides ? -left : 0,
        marginRight: isBetweenSides ? -right : 0,
        paddingLeft: left,
        paddingRight: right,
      }}
    >
      <StatusBar style="dark" />
      <View style={styles.row}>
        <View style={styles.left}>
          {hasOwnLeft && props.leftComponent}
          {!hasOwnLeft && !isGoBackBlocked && <HeaderBackIcon goBack={goBack} />}
        </View>
        <View style={styles.center}>
          {hasOwnCenter ? (
            props.centerComponent
          ) : (
            <>
              <View style={styles.titleLine}>
                <Text
                  heading={3}
                  numberOfLines={1}
                  maxFontSizeMultiplier={MAX_TITLE_SCALE}
                  style={[styles.title, applyTitleFormating && styles.capitalized]}
                >
                  {title}
                </Text>
                {!props.disableOfflineIndicator && <OfflineIndicator />}
              </View>
              {Boolean(subTitle) && (
                <Text
                  numberOfLines={1}
                  maxFontSizeMultiplier={MAX_TITLE_SCALE}
                  style={styles.subTitle}
                >
                  {subTitle}
                </Text>
              )}
            </>
          )}
        </View>
        <View style={[styles.right, !props.rightComponent && styles.empty]}>
          {props.rightComponent}
        </View>
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  row: {minHeight: 55, flexDirection: 'row', paddingHorizontal: 10},
  left: {minWidth: 60, alignItems: 'flex-start', justifyContent: 'center'},
  center: {flexGrow: 1, flexShrink: 1, alignItems: 'center', justifyContent: 'center'},
  right: {minWidth: 60, alignItems: 'flex-end', justifyContent: 'center'},
  // It keeps a short title in the middle, and gives way to a long one.
  empty: {minWidth: 0, maxWidth: 60, flexGrow: 1000},
  titleLine: {maxWidth: '100%', flexDirection: 'row', alignItems: 'center', gap: 5},
  title: {flexShrink: 1},
  capitalized: {textTransform: 'capitalize'},
  // The padding keeps what hangs below the line from being cut off.
  subTitle: {fontSize: 12, lineHeight: 12, paddingBottom: 3},
});

export default HeaderComponent;
