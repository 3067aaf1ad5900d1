import type {ReactNode} from 'react';
import {ScrollView, StyleSheet, View} from 'react-native';
import {goBack} from '@/core/navigation/navigationService';
import {RaisedButton} from '@/ui/components/buttons';
import HeaderComponent from '@/ui/components/headers';
import {Input} from '@/ui/components/inputs';
import {ColumnView} from '@/ui/components/layout/ColumnView';
import {KeyboardAvoidingWrapper} from '@/ui/components/layout/KeyboardAvoidingWrapper';
import {palette} from '@/ui/theme/palette';
import {useInsets} from '@/ui/theme/useInsets';

type EndpointSettingsProps = {
  title: string;
  label: string;
  /** The address as it is typed. */
  value: string;
  onChange: (value: string) => void;
  onSave: () => void;
  /** The known addresses to choose from. */
  children: ReactNode;
};

/** What the screens share that point the app at another server. */
export const EndpointSettings = ({
  title,
  label,
  value,
  onChange,
  onSave,
  children,
}: EndpointSettingsProps) => (
  <KeyboardAvoidingWrapper style={styles.screen}>
    <HeaderComponent title={title} goBack={goBack} disableOfflineIndicator />
    <ColumnView>
      {/* A tap beside the field closes the keyboard, one on a row of the list chooses it as well. */}
      <ScrollView keyboardShouldPersistTaps="handled" style={styles.area}>
        <Input
          label={label}
          value={value}
          onChangeText={onChange}
          inputMode="url"
          autoCapitalize="none"
          autoCorrect={false}
          isErrorMessageAvailable={false}
          containerStyle={styles.field}
        />
        {children}
      </ScrollView>
      <View style={[styles.foot, {paddingBottom: useInsets().bottom + 16}]}>
        <RaisedButton title="Save" onPress={onSave} />
      </View>
    </ColumnView>
  </KeyboardAvoidingWrapper>
);

const styles = StyleSheet.create({
  screen: {backgroundColor: palette.surface},
  area: {flex: 1},
  field: {padding: 16},
  foot: {padding: 16},
});
