import {createContext, useContext, useMemo, useRef} from 'react';
import {StyleSheet, View} from 'react-native';
import {palette} from '@/ui/theme/palette';
import Icon, {type IconSettings} from '../display/Icon';
import Text from '../display/Text';
import {BaseListItem} from './BaseListItem';

export type ActionSheetItemProps = {
  title: string;
  onPress: () => void;
  icon?: IconSettings;
  /** For an entry that is one of several choices. */
  isChosen?: boolean;
  /** The sheet closes first; the action runs when it is gone. */
  autoClose?: boolean;
  disabled?: boolean;
};

type CloseSheet = (action: () => void) => void;

/** How an item closes the sheet that it stands in. */
export const ActionSheetContext = createContext<CloseSheet | null>(null);

/**
 * Holds the chosen action until the sheet has finished hiding: what it opens (a dialog, another
 * sheet, the camera) must not meet a sheet that is still going.
 */
export const useChosenAction = (closeSheet: () => void) => {
  const chosen = useRef<(() => void) | null>(null);
  const close = useRef(closeSheet);
  close.current = closeSheet;
  return useMemo(
    () => ({
      choose: (action: () => void) => {
        chosen.current = action;
        close.current();
      },
      runChosen: () => {
        const action = chosen.current;
        chosen.current = null;
        action?.();
      },
    }),
    [],
  );
};

const radioIcon = (isChosen: boolean) => ({
  name: isChosen ? 'radio-button-checked' : 'radio-button-unchecked',
});

const Row = ({title, onPress, icon, isChosen, autoClose, disabled}: ActionSheetItemProps) => {
  const closeSheet = useContext(ActionSheetContext);
  const isChoice = isChosen !== undefined;
  const shownIcon = isChoice ? radioIcon(isChosen) : icon;
  return (
    <BaseListItem
      {...(isChoice && {role: 'radio', 'aria-checked': isChosen})}
      onPress={() => (autoClose && closeSheet ? closeSheet(onPress) : onPress())}
      disabled={disabled}
      accessibilityLabel={title}
      containerStyle={disabled && styles.disabled}
    >
      <View style={styles.icon}>
        {shownIcon && <Icon {...shownIcon} size={23} color="rgba(0,0,0,0.8)" />}
      </View>
      <Text style={styles.title}>{title}</Text>
    </BaseListItem>
  );
};

/** An entry of an `ActionSheet`. The sheet stays open unless `autoClose` is set. */
export const ActionSheetItem = (props: ActionSheetItemProps) => <Row {...props} />;

/** An entry of an `ActionSheetModal`. It closes the sheet unless `autoClose` is off. */
export const ActionSheetModalItem = (props: ActionSheetItemProps) => <Row autoClose {...props} />;

const styles = StyleSheet.create({
  icon: {width: 25, height: 25, alignItems: 'center', justifyContent: 'center'},
  title: {flex: 1, fontSize: 17, color: palette.strongText},
  disabled: {opacity: 0.5},
});
