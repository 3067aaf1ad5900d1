/*
 * Shows a warning picture, the operators' message and, if the status asks for it, a button that
 * calls updateApp. All of its data arrives in the route's params; it reads no store.
 */
import {ScrollView, StyleSheet, View} from 'react-native';
import {SafeAreaView} from 'react-native-safe-area-context';
import {InfoText} from '@/auth/landing/InfoText';
import type {MaintenanceStatus} from '@/core/config/remoteConfigService';
import {WarningImage} from '@/prerequisites/forceUpdate/WarningImage';
import {updateApp} from '@/prerequisites/openStorePage';
import {RaisedButton} from '@/ui/components/buttons';

const MaintenancePage = ({route}: {route: {params: MaintenanceStatus}}) => {
  // Read without a check: RootNavigation picks this page only while the status isn't null, and
  // passes that same status as initialParams.
  const {maintenanceMessage, isUpdateButtonEnabled} = route.params;
  return (
    <SafeAreaView style={styles.screen}>
      <ScrollView contentContainerStyle={styles.column}>
        <View style={styles.picture}>
          <WarningImage />
        </View>
        <InfoText style={styles.message}>{maintenanceMessage}</InfoText>
        {isUpdateButtonEnabled && (
          <RaisedButton title="Update now" onPress={updateApp} containerStyle={styles.button} />
        )}
        <View style={styles.footer} />
      </ScrollView>
    </SafeAreaView>
  );
};

/**
 * Picture and footer share the spare height 5 to 1: with 300 left over, the picture grows from 160
 * to 410 and the footer gets 50, though never less than 28.
 */
const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: '#fff'},
  // The operators may have more to say than fits.
  column: {flexGrow: 1, alignItems: 'center', paddingHorizontal: 34},
  picture: {flexGrow: 5, flexBasis: 160, width: '100%', maxWidth: 600},
  message: {maxWidth: 600, textAlign: 'center'},
  button: {width: '100%', maxWidth: 250, marginTop: 14},
  footer: {flexGrow: 1, minHeight: 28},
});

export default MaintenancePage;
