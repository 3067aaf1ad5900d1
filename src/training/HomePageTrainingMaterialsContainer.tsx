import {useRef} from 'react';
import {StyleSheet, View} from 'react-native';
import {tenantSettingsSelector} from '@/core/selectors/appSettingsSelectors';
import {useAppSelector} from '@/core/store/hooks';
import {AppHeader} from '@/ui/components/headers';
import {palette} from '@/ui/theme/palette';
import {ReadableList} from './article/ReadableList';
import type {TrainingMaterialsListControll} from './list/TrainingMaterialsList';
import {useContentTrainingMaterials} from './useContentTrainingMaterials';

type HomePageTrainingMaterialsProps = {route: {params?: {withGoBack?: boolean}}};

/** What there is to read in all the user's sessions. */
const HomePageTrainingMaterialsContainer = ({route}: HomePageTrainingMaterialsProps) => {
  const list = useRef<TrainingMaterialsListControll>(null);
  const {trainingMaterialsTitle = 'Training materials'} = useAppSelector(tenantSettingsSelector);
  return (
    <View style={styles.screen}>
      <AppHeader title={trainingMaterialsTitle} withGoBack={route.params?.withGoBack} />
      <ReadableList
        ref={list}
        withContentName
        getTrainingMaterialsListRequest={useContentTrainingMaterials({fetchContentNames: true})}
        onMarked={({contentTrainingMaterialId}) =>
          list.current?.markAsRead(contentTrainingMaterialId)
        }
      />
    </View>
  );
};

export default HomePageTrainingMaterialsContainer;

const styles = StyleSheet.create({screen: {flex: 1, backgroundColor: palette.surface}});
