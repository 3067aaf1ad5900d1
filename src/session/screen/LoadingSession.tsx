import {useFocusEffect} from '@react-navigation/native';
import {useCallback, useEffect, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {closeSessionRequest} from '@/core/actions/sessionActions';
import {contentSelector} from '@/core/selectors/sessionSelectors';
import {useAppDispatch, useAppSelector} from '@/core/store/hooks';
import {onBackPress} from '@/platform/backButton';
import HeaderComponent from '@/ui/components/headers';
import {Processing} from '@/ui/components/layout/Processing';

const LONGEST_PATIENCE = 10_000;

/** Shows while the session opens or closes. Over a line that brings nothing there is a way back. */
export const LoadingSession = () => {
  const name = useAppSelector(contentSelector)?.name;
  const dispatch = useAppDispatch();
  const [isLong, setIsLong] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsLong(true), LONGEST_PATIENCE);
    return () => clearTimeout(timer);
  }, []);
  // The phone's back button does the same. Before, `SessionNavigation` lets it do nothing.
  useFocusEffect(
    useCallback(() => {
      const close = () => Boolean(dispatch(closeSessionRequest()));
      return isLong ? onBackPress(close) : undefined;
    }, [isLong, dispatch]),
  );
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
