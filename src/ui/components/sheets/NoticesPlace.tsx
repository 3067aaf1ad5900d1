import {
  type ComponentType,
  createContext,
  useContext,
  useEffect,
  useState,
  useSyncExternalStore,
} from 'react';
import {StyleSheet, View} from 'react-native';

/** What draws the notices, from the app's shell. Where it is missing, none are drawn. */
export const NoticesContext = createContext<ComponentType | null>(null);

/** One for each window that shows, the latest last. */
let places: object[] = [];
const listeners = new Set<() => void>();

const setPlaces = (newPlaces: object[]) => {
  places = newPlaces;
  for (const listener of listeners) {
    listener();
  }
};

const subscribe = (listener: () => void) => {
  listeners.add(listener);
  return () => void listeners.delete(listener);
};

/**
 * A modal is a window of its own, over everything that the screens draw. Each has a place for the
 * notices, and the uppermost shows them, or its user would wait for an answer and not read why none comes.
 */
export const NoticesPlace = () => {
  const Notices = useContext(NoticesContext);
  const [place] = useState(() => ({}));
  const hasNotices = Notices !== null;
  useEffect(() => {
    if (!hasNotices) {
      return undefined;
    }
    setPlaces([...places, place]);
    return () => setPlaces(places.filter(one => one !== place));
  }, [place, hasNotices]);
  const isUppermost = useSyncExternalStore(subscribe, () => places.at(-1) === place);
  return Notices && isUppermost ? (
    <View style={styles.layer}>
      <Notices />
    </View>
  ) : null;
};

const styles = StyleSheet.create({
  layer: {position: 'absolute', inset: 0, zIndex: 2, pointerEvents: 'box-none'},
});
