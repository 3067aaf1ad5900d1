import {ActivityIndicator, StyleSheet, View} from 'react-native';
import {Touchable} from '@/ui/components/buttons/Touchable';
import Icon, {type IconSettings} from '@/ui/components/display/Icon';
import Text from '@/ui/components/display/Text';
import {palette} from '@/ui/theme/palette';
import {Suspender} from './Suspender';

const ICON_COLOR = '#9c9c9c';
/** Two tiles share the width of a phone. */
const MAX_LETTER_SCALE = 1.5;

type TileItemProps = {
  name: string;
  iconType: IconSettings['type'];
  iconName: string;
  onPress: () => void;
} & (
  | {withoutCount: true}
  | {
      withoutCount?: false;
      /** Waits while the number is on its way, and fails when it doesn't come. */
      getCount: () => number;
      reloadOnError: () => void;
    }
);

/** A way from the home page to one of its screens, and how much waits there. */
export const TileItem = ({name, iconType, iconName, onPress, ...tile}: TileItemProps) => (
  <View style={styles.tile}>
    <Touchable onPress={onPress} accessibilityLabel={name} style={styles.card}>
      <Text heading={3} numberOfLines={2} maxFontSizeMultiplier={MAX_LETTER_SCALE}>
        {name}
      </Text>
      <Icon
        type={iconType}
        name={iconName}
        size={24}
        color={ICON_COLOR}
        containerStyle={styles.icon}
      />
    </Touchable>
    {!tile.withoutCount && (
      // Beside the button, which a number that arrives must not take from under the finger.
      <Suspender
        getData={tile.getCount}
        onRetry={tile.reloadOnError}
        fallback={
          <View style={styles.count} pointerEvents="none">
            <ActivityIndicator color={ICON_COLOR} accessibilityLabel={`Counting ${name}`} />
          </View>
        }
        errorFallback={retry => (
          <View style={styles.failure} pointerEvents="box-none">
            <Icon
              type="material-community"
              name="refresh"
              size={30}
              color={palette.danger}
              onPress={retry}
              accessibilityLabel={`Count ${name} again`}
            />
          </View>
        )}
      >
        {count => (
          <View style={styles.count} pointerEvents="none">
            <Text style={styles.number} maxFontSizeMultiplier={MAX_LETTER_SCALE}>
              {count}
            </Text>
          </View>
        )}
      </Suspender>
    )}
  </View>
);

const styles = StyleSheet.create({
  tile: {flex: 1, margin: 6},
  card: {
    flex: 1,
    padding: 15,
    // The number and the icon lie over it.
    paddingBottom: 42,
    borderRadius: 6,
    backgroundColor: palette.surface,
  },
  icon: {position: 'absolute', right: 15, bottom: 10},
  count: {position: 'absolute', left: 15, bottom: 10},
  number: {fontSize: 18, color: palette.inactive},
  failure: {...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center'},
});
