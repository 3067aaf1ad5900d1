/*
 * Draws one row of the form list: a wide area that opens the form, and beside it a menu with the
 * way to detach it. It keeps no state and reads no store; `FormItemContainer` supplies the
 * callbacks and decides what is allowed.
 */
import {StyleSheet, View} from 'react-native';
import type {ContentForm} from '@/core/records/form';
import {Indicator} from '@/forms/widgets/Indicator';
import {getStatusText} from '@/forms/widgets/statusTexts';
import {Touchable} from '@/ui/components/buttons/Touchable';
import Text from '@/ui/components/display/Text';
import {ActionSheet, ActionSheetItem} from '@/ui/components/sheets';
import {palette} from '@/ui/theme/palette';

type FormItemProps = {
  form: ContentForm;
  /** One of `StatusType`. */
  status?: number;
  /** The form can't be taken off. */
  isDisabled: boolean;
  /**
   * Only opens the question; the form is detached once the user has said yes.
   */
  showDetachAlert: () => void;
  onSelectForm: () => void;
};

/**
 * `isDisabled` bars the menu's item alone, so the form can still be opened. The spoken label joins
 * name and status with a comma, and `filter(Boolean)` drops an empty part so that no comma is left
 * dangling.
 */
export const FormItem = ({
  form: {contentFormId, formName},
  status,
  isDisabled,
  showDetachAlert,
  onSelectForm,
}: FormItemProps) => (
  <View style={styles.row}>
    <Touchable
      style={styles.form}
      onPress={onSelectForm}
      accessibilityLabel={[formName, getStatusText(status)].filter(Boolean).join(', ')}
    >
      <Indicator status={status} />
      <Text style={styles.name}>{formName}</Text>
    </Touchable>
    {/* The list draws another form in the row of one that has gone: its open menu goes with it. */}
    <ActionSheet
      key={contentFormId}
      sheetHeaderTitle={formName}
      iconProps={{accessibilityLabel: `Menu of ${formName}`}}
    >
      <ActionSheetItem
        title="Detach"
        icon={{name: 'delete-outline'}}
        disabled={isDisabled}
        onPress={showDetachAlert}
      />
    </ActionSheet>
  </View>
);

/**
 * `form` takes the width that the menu leaves, and `minHeight` lets the row grow with a long name.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingRight: 12,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: palette.line,
  },
  form: {flex: 1, minHeight: 60, flexDirection: 'row', alignItems: 'center', paddingVertical: 4},
  name: {flex: 1, fontSize: 16, color: palette.strongText},
});
