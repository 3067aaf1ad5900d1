import {StyleSheet, View} from 'react-native';
import {SafeAreaView} from 'react-native-safe-area-context';
import {InfoText} from '@/auth/landing/InfoText';
import type {MaintenanceStatus} from '@/core/config/remoteConfigService';
import {RaisedButton} from '@/ui/components/buttons';
import {ColumnView} from '@/ui/components/layout/ColumnView';
import {WarningImage} from '../prerequisites/forceUpdate/WarningImage';
import {updateApp} from '../prerequisites/openStorePage';

const MaintenancePage = ({route}: {route: {params: MaintenanceStatus}}) => {
  const {maintenanceMessage, isUpdateButtonEnabled} = route.params;
  return (
    <SafeAreaView style={styles.screen}>
      <ColumnView style={styles.column}>
        <View style={styles.picture}>
          <WarningImage />
        </View>
        <InfoText style={styles.message}>{maintenanceMessage}</InfoText>
        {isUpdateButtonEnabled && (
          <RaisedButton title="Update now" onPress={updateApp} containerStyle={styles.button} />
        )}
        <View style={styles.footer} />
      </ColumnView>
    </SafeAreaView>
  );
};

const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: '#fff'},
  column: {alignItems: 'center', paddingHorizontal: 34},
  picture: {flex: 5, width: '100%'},
  message: {textAlign: 'center'},
  button: {width: '100%', maxWidth: 250, marginTop: 14},
  footer: {flex: 1, width: '100%', maxWidth: 250},
});

export default MaintenancePage;
