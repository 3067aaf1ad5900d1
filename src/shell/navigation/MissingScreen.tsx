import {useNavigationState, useRoute} from '@react-navigation/native';
import {StyleSheet, View} from 'react-native';
import {goBack} from '@/core/navigation/navigationService';
import {userSelector} from '@/core/selectors/userSelectors';
import {useAppSelector} from '@/core/store/hooks';
import {OutlineButton} from '@/ui/components/buttons';
import Icon from '@/ui/components/display/Icon';
import Text from '@/ui/components/display/Text';
import HeaderComponent, {AppHeader, SessionHeader} from '@/ui/components/headers';
import {toInk} from '@/ui/theme/contrast';
import {useTheme} from '@/ui/theme/useTheme';

/** "App/UserSettings" is titled "User Settings". */
const getTitle = (routeName: string) =>
  routeName.replace(/^.*\//, '').replace(/([a-z])([A-Z])/g, '$1 $2');

/** Stands where a part of the app will be. It must look like nothing else. */
const MissingScreen = () => {
  const {primary} = useTheme().colors;
  const user = useAppSelector(userSelector);
  const {name, params} = useRoute();
  const title = (params as {title?: string} | undefined)?.title ?? getTitle(name);
  // The session's tabs close it. Other tabs and the side bar's screens are left by the menu, the
  // others by going back.
  const isInStack = useNavigationState(({type}) => type === 'stack');
  const isInSession = name.startsWith('Session/');
  const Header = isInSession ? SessionHeader : AppHeader;
  return (
    <View style={styles.screen}>
      {isInStack ? <HeaderComponent title={title} goBack={goBack} /> : <Header title={title} />}
      <View style={styles.content}>
        <Icon type="material-community" name="progress-wrench" size={64} color={toInk(primary)} />
        <Text heading={2} style={styles.text}>
          This part of the app isn't there yet
        </Text>
        {user && <Text style={styles.text}>You are signed in as {user.Name}.</Text>}
        {isInStack && (
          <OutlineButton title="Back" onPress={goBack} containerStyle={styles.button} />
        )}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: '#fff'},
  content: {flex: 1, alignItems: 'center', justifyContent: 'center', gap: 14, padding: 34},
  text: {textAlign: 'center'},
  button: {width: 200, marginTop: 10},
});

export default MissingScreen;
