import {useEffect, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {contentSelector} from '@/core/selectors/sessionSelectors';
import {useAppSelector} from '@/core/store/hooks';
import HeaderComponent from '@/ui/components/headers';
import {Processing} from '@/ui/components/layout/Processing';

const LONGEST_PATIENCE = 10_000;

/** Shows while the session opens or closes. Over a line that brings nothing there is a way back. */
export const LoadingSession = () => {
  const name = useAppSelector(contentSelector)?.name;
  const [isLong, setIsLong] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsLong(true), LONGEST_PATIENCE);
    return () => clearTimeout(timer);
  }, []);
  return (
    <View style={styles.screen}>
      <HeaderComponent
        title={name}
        applyTitleFormating={false}
        leftComponent={isLong ? undefined : null}
      />
      <Processing />
    </View>
  );
};

const styles = StyleSheet.create({screen: {flex: 1}});
