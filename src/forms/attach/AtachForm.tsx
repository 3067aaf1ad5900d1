import {Keyboard, StyleSheet, View} from 'react-native';
import {goBack} from '@/core/navigation/navigationService';
import type {UseFoldersProps} from '@/folders';
import {PullToRefresh} from '@/platform/pullToRefresh';
import {Touchable} from '@/ui/components/buttons/Touchable';
import Icon from '@/ui/components/display/Icon';
import Text from '@/ui/components/display/Text';
import {ErrorMessageWithRetry} from '@/ui/components/errors';
import {SessionHeader} from '@/ui/components/headers';
import {SearchBox} from '@/ui/components/inputs';
import {EmptyListText} from '@/ui/components/layout/EmptyListText';
import {RowList} from '@/ui/components/layout/RowList';
import {Spinner} from '@/ui/components/layout/Spinner';
import {palette} from '@/ui/theme/palette';
import {AttachFormFolderList} from './AttachFormFolderList';
import type {FormPrototype, FormPrototypeFolder} from './prototypeMappers';

type AtachFormProps = {
  folders: UseFoldersProps<FormPrototypeFolder>;
  areFoldersFailed: boolean;
  formList: FormPrototype[];
  isProcessing: boolean;
  isFailed: boolean;
  loadFailure: string;
  isRefreshing: boolean;
  searchText: string;
  formsTitle: string;
  attachForm: (form: FormPrototype) => void;
  onSearch: (text: string) => void;
  onRefresh: () => void;
};

const getKey = ({formPrototypeId}: FormPrototype) => String(formPrototypeId);

type EmptyProps = Pick<
  AtachFormProps,
  'isProcessing' | 'isFailed' | 'loadFailure' | 'onRefresh' | 'formsTitle'
>;

const EmptyAttachList = ({
  isProcessing,
  isFailed,
  loadFailure,
  onRefresh,
  formsTitle,
}: EmptyProps) => {
  if (isProcessing) {
    return <Spinner style={styles.spinner} />;
  }
  return isFailed ? (
    <ErrorMessageWithRetry message={loadFailure} onRety={onRefresh} />
  ) : (
    <EmptyListText text={`No ${formsTitle.toLowerCase()} found`} />
  );
};

export const AtachForm = (props: AtachFormProps) => (
  <View style={styles.screen}>
    <SessionHeader title="Attach" subTitle={props.formsTitle} goBack={goBack} />
    <SearchBox value={props.searchText} onChangeText={props.onSearch} style={styles.search} />
    <PullToRefresh isRefreshing={props.isRefreshing} onRefresh={props.onRefresh}>
      {refreshControl => (
        <RowList
          data={props.formList}
          keyExtractor={getKey}
          refreshControl={refreshControl}
          keyboardShouldPersistTaps="handled"
          onScrollBeginDrag={Keyboard.dismiss}
          renderItem={({item}) => (
            <Touchable
              style={styles.form}
              accessibilityLabel={`Attach ${item.formName}`}
              onPress={() => props.attachForm(item)}
            >
              <Text style={styles.name}>{item.formName}</Text>
              <Icon name="plus" type="material-community" size={24} color={palette.inactive} />
            </Touchable>
          )}
          ListHeaderComponent={
            <>
              <AttachFormFolderList {...props.folders} />
              {props.areFoldersFailed && !props.isFailed && (
                <Touchable style={styles.form} onPress={props.onRefresh}>
                  <Text style={styles.name}>Can't load folders. Press to try again.</Text>
                  <Icon name="refresh" size={24} color={palette.inactive} />
                </Touchable>
              )}
            </>
          }
          ListEmptyComponent={<EmptyAttachList {...props} />}
        />
      )}
    </PullToRefresh>
  </View>
);

const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: palette.surface},
  search: {paddingHorizontal: 16, paddingVertical: 8},
  spinner: {padding: 24},
  form: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 8,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: palette.line,
  },
  name: {flex: 1, fontSize: 16, color: palette.strongText},
});
