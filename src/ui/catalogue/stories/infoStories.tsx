/*
 * Offers the way out of the catalogue as a story of its own, whose button navigates to the general
 * settings route through the navigation service. It takes no arguments, which matters because its
 * group comes first and the catalogue starts with this story selected and empty arguments.
 */
import {StyleSheet, View} from 'react-native';
import {navigateToRoute} from '@/core/navigation/navigationService';
import {routes} from '@/core/navigation/routes';
import {RaisedButton} from '../../components/buttons/plainButtons';
import Text from '../../components/display/Text';
import {type StoryGroup, story} from '../story';

const Info = () => (
  <View style={styles.page}>
    <Text style={styles.title}>Vorlan storybook</Text>
    <Text style={styles.text}>Press the button below if you want to leave</Text>
    <RaisedButton title="Return to app" onPress={() => navigateToRoute(routes.GeneralSettings)} />
  </View>
);

export const infoStories: StoryGroup = {
  title: 'Info',
  stories: [story({name: 'Exit', render: () => <Info />})],
};

const styles = StyleSheet.create({
  page: {flex: 1, justifyContent: 'center', gap: 16, padding: 24},
  title: {fontSize: 24, textAlign: 'center'},
  text: {fontSize: 16, textAlign: 'center'},
});
