/*
 * Shows the session's properties as a scrolling list, with a fixed bar of buttons below. It
 * decides nothing itself: getProperties picks the rows, and the presence of onEnter and
 * onSwitchOwner says what the user may do. Presses go straight to these callbacks, and the
 * container's flags come back as disabled or loading buttons.
 */
import {ScrollView, StyleSheet, View} from 'react-native';
import {RaisedButton} from '@/ui/components/buttons';
import Text from '@/ui/components/display/Text';
import HeaderComponent from '@/ui/components/headers';
import {ColumnView} from '@/ui/components/layout/ColumnView';
import {palette} from '@/ui/theme/palette';
import {useInsets} from '@/ui/theme/useInsets';
import type {TenantSession} from '../tenantSession';
import {getProperties} from './sessionProperties';

type TenantSessionInfoViewProps = {
  tenantSession: TenantSession;
  isOriginalTenantShown: boolean;
  goBack: () => void;
  /**
   * Blocks both buttons, even while just one of the two actions runs.
   */
  isDisabled: boolean;
  isSwitching: boolean;
  isEntering: boolean;
  /** Each is missing where the user may not do it. */
  onSwitchOwner?: () => void;
  /**
   * Without it the whole bar is left out, and Switch Owner with it, even if onSwitchOwner is
   * given.
   */
  onEnter?: () => void;
};

/**
 * A value of null or undefined leaves the right side blank, but the row and its label stay.
 */
const Property = ({label, value}: {label: string; value?: string | number | null}) => (
  <View style={styles.property}>
    <Text style={styles.label}>{label}</Text>
    <Text style={styles.value}>{value}</Text>
  </View>
);

export const TenantSessionInfoView = ({
  tenantSession,
  isOriginalTenantShown,
  goBack,
  isDisabled,
  isSwitching,
  isEntering,
  onSwitchOwner,
  onEnter,
}: TenantSessionInfoViewProps) => {
  // The inset is added to the bar's own padding: 34 gives 46, so the buttons stay clear of the
  // system's area at the lower edge.
  const {bottom} = useInsets();
  return (
    <View style={styles.screen}>
      <HeaderComponent title={tenantSession.title} goBack={goBack} />
      <ScrollView>
        <ColumnView>
          {getProperties(tenantSession, isOriginalTenantShown).map(([label, value], index) => (
            // Two of them have the same label.
            // biome-ignore lint/suspicious/noArrayIndexKey: the rows never change their order
            <Property key={index} label={label} value={value} />
          ))}
        </ColumnView>
      </ScrollView>
      {onEnter && (
        <View style={[styles.bar, {paddingBottom: bottom + 12}]}>
          {onSwitchOwner && (
            <RaisedButton
              title="Switch Owner"
              onPress={onSwitchOwner}
              disabled={isDisabled}
              loading={isSwitching}
              containerStyle={styles.button}
            />
          )}
          <RaisedButton
            title="Enter"
            onPress={onEnter}
            disabled={isDisabled}
            loading={isEntering}
            containerStyle={styles.button}
          />
        </View>
      )}
    </View>
  );
};

/**
 * The label keeps its 130 and the value takes the rest; minWidth 0 lets a long value wrap instead
 * of widening the row. The bar stops growing at 450 and is centred on wider screens.
 */
const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: palette.surface},
  property: {
    flexDirection: 'row',
    gap: 12,
    paddingVertical: 12,
    paddingHorizontal: 16,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: palette.line,
  },
  label: {width: 130, flexShrink: 0, fontWeight: 'bold', color: palette.strongText},
  value: {flex: 1, minWidth: 0},
  bar: {
    width: '100%',
    maxWidth: 450,
    alignSelf: 'center',
    flexDirection: 'row',
    gap: 12,
    paddingTop: 12,
    paddingHorizontal: 16,
  },
  button: {flex: 1},
});
