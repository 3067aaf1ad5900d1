import type {ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import {SessionHeader} from '@/ui/components/headers';
import {Processing} from '@/ui/components/layout/Processing';
import {palette} from '@/ui/theme/palette';
import {GoToCallButtonContainer} from '@/users/GoToCallButtonContainer';

type PagesWrapperComponentProps = {isPagesInitialized: boolean; children: ReactNode};

export const PagesWrapperComponent = ({
  isPagesInitialized,
  children,
}: PagesWrapperComponentProps) => {
  return (
    <View style={styles.screen}>
      <SessionHeader
        title="Media"
        rightComponent={<GoToCallButtonContainer />}
        blockGoBackDuringCall
      />
      <View style={styles.list}>{isPagesInitialized ? children : <Processing />}</View>
    </View>
  );
};

const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: palette.surface},
  list: {flex: 1},
});
