import type {createDrawerNavigator as CreateDrawerNavigator} from '@react-navigation/drawer';
import {
  createNavigatorFactory,
  DrawerActions,
  DrawerRouter,
  useNavigationBuilder,
} from '@react-navigation/native';
import {
  type ComponentProps,
  createContext,
  useContext,
  useEffect,
  useEffectEvent,
  useLayoutEffect,
  useRef,
} from 'react';
import {Pressable, StyleSheet, View, type ViewInstance, type ViewStyle} from 'react-native';
import {onBackPress} from '../backButton/index.web';
import {VisitedScreens} from './VisitedScreens';

type PhoneNavigator = ReturnType<typeof CreateDrawerNavigator>['Navigator'];

const StatusContext = createContext<'open' | 'closed'>('closed');
export const useDrawerStatus = () => useContext(StatusContext);

/**
 * Neither the focus nor a screen reader gets into what lies out of sight or under the shade. The
 * focus goes into the side bar with the user, and back to where they came from.
 */
const useFocusInFront = (isOpen: boolean) => {
  const screens = useRef<ViewInstance>(null);
  const drawer = useRef<ViewInstance>(null);
  const opener = useRef<Element>(null);
  useLayoutEffect(() => {
    const screensElement = screens.current as unknown as HTMLElement;
    const drawerElement = drawer.current as unknown as HTMLElement;
    if (isOpen) {
      opener.current = document.activeElement;
    }
    screensElement.inert = isOpen;
    drawerElement.inert = !isOpen;
    const next = isOpen ? drawerElement : (opener.current as HTMLElement | null);
    next?.focus({preventScroll: true});
  }, [isOpen]);
  return {screens, drawer};
};

const DrawerNavigator = ({drawerContent, ...props}: ComponentProps<PhoneNavigator>) => {
  const {state, descriptors, navigation, NavigationContent} = useNavigationBuilder(
    DrawerRouter,
    props,
  );
  const status = state.history.findLast(({type}) => type === 'drawer') ? 'open' : 'closed';
  const isOpen = status === 'open';

  const {screens, drawer} = useFocusInFront(isOpen);
  const close = () => navigation.dispatch({...DrawerActions.closeDrawer(), target: state.key});
  const onBack = useEffectEvent(() => {
    // A screen may have come up over the open side bar: then the press is meant for that one.
    const isInFront = navigation.isFocused();
    if (isInFront) {
      close();
    }
    return isInFront;
  });
  useEffect(() => (isOpen ? onBackPress(() => onBack()) : undefined), [isOpen]);

  return (
    <NavigationContent>
      <StatusContext value={status}>
        <View style={styles.area}>
          <View ref={screens} style={styles.screens} aria-hidden={isOpen}>
            <VisitedScreens state={state} descriptors={descriptors} />
          </View>
          <Pressable
            role="button"
            accessibilityLabel="Close drawer"
            aria-hidden={!isOpen}
            disabled={!isOpen}
            onPress={close}
            style={[styles.shade, !isOpen && styles.gone]}
          />
          <View ref={drawer} tabIndex={-1} style={[styles.drawer, isOpen && styles.drawn]}>
            {drawerContent?.({state, descriptors, navigation} as never)}
          </View>
        </View>
      </StatusContext>
    </NavigationContent>
  );
};

const styles = StyleSheet.create({
  area: {flex: 1, overflow: 'hidden'},
  screens: {flex: 1},
  shade: {
    ...StyleSheet.absoluteFill,
    backgroundColor: 'rgba(0, 0, 0, 0.5)',
    transitionProperty: 'opacity',
    transitionDuration: '250ms',
  } as ViewStyle,
  gone: {opacity: 0, pointerEvents: 'none'},
  drawer: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    right: '100%',
    width: 'min(100% - 56px, 360px)',
    backgroundColor: '#fff',
    outlineWidth: 0,
    transitionProperty: 'transform',
    transitionDuration: '250ms',
  } as unknown as ViewStyle,
  drawn: {transform: 'translateX(100%)'},
});

export const createDrawerNavigator = createNavigatorFactory(
  DrawerNavigator,
) as unknown as typeof CreateDrawerNavigator;
