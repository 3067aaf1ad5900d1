import {StyleSheet, View} from 'react-native';
import {userSelector} from '@/core/selectors/userSelectors';
import {useAppSelector} from '@/core/store/hooks';
import Text from '@/ui/components/display/Text';
import {HeaderAvatar} from '@/ui/components/headers';
import {palette} from '@/ui/theme/palette';
import {getUserName} from './getUserName';

const MainScreenHeader = ({userName}: {userName: string}) => (
  <View style={styles.card}>
    <View style={styles.greeting}>
      <Text>Good to see you,</Text>
      <Text heading={1} numberOfLines={2} style={styles.name}>
        {userName}!
      </Text>
    </View>
    <HeaderAvatar style={styles.avatar} />
  </View>
);

export const MainScreenHeaderContainer = () => (
  <MainScreenHeader userName={getUserName(useAppSelector(userSelector))} />
);

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginHorizontal: 20,
    marginTop: 10,
    marginBottom: 9,
    padding: 15,
    borderRadius: 6,
    backgroundColor: palette.surface,
  },
  greeting: {flex: 1, gap: 2},
  name: {fontWeight: '500'},
  avatar: {width: 40, height: 40, overflow: 'hidden', borderRadius: 20},
});
