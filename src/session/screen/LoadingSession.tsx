import {StyleSheet, View} from 'react-native';
import {contentSelector} from '@/core/selectors/sessionSelectors';
import {useAppSelector} from '@/core/store/hooks';
import HeaderComponent from '@/ui/components/headers';
import {Processing} from '@/ui/components/layout/Processing';

/** Shows while the session opens or closes. */
export const LoadingSession = () => {
  const session = useAppSelector(contentSelector);
  return (
    <View style={styles.screen}>
      <HeaderComponent title={session?.name} applyTitleFormating={false} leftComponent={null} />
      <Processing />
    </View>
  );
};

const styles = StyleSheet.create({screen: {flex: 1}});
