import {useMemo} from 'react';
import {StyleSheet, View} from 'react-native';
import {goBack, navigateToRoute} from '@/core/navigation/navigationService';
import {routes} from '@/core/navigation/routes';
import {PullToRefresh} from '@/platform/pullToRefresh';
import Icon from '@/ui/components/display/Icon';
import {ErrorMessageWithRetry, withErrorBoundary} from '@/ui/components/errors';
import {SessionHeader} from '@/ui/components/headers';
import {EmptyListText} from '@/ui/components/layout/EmptyListText';
import {LoadingView} from '@/ui/components/layout/LoadingView';
import {RowList} from '@/ui/components/layout/RowList';
import {Select, SelectText} from '@/ui/components/selects';
import {palette} from '@/ui/theme/palette';
import {FormRecordItem} from './FormRecordItem';
import type {FormRecord, FormRecordUser} from './formRecord';
import {CANT_LOAD_RECORDS, useFormRecords} from './useFormRecords';
import {useRecordUsers} from './useRecordUsers';

type FormRecordsProps = {
  route: {params: {contentFormId: number; formPrototypeId: number; formName: string}};
};

const getUserKey = ({userId}: FormRecordUser) => String(userId);
const getUserName = ({name}: FormRecordUser) => name;
const renderUser = ({name}: FormRecordUser, isSelected: boolean) => (
  <SelectText isSelected={isSelected}>{name}</SelectText>
);
const getKey = ({formRecordId}: FormRecord) => String(formRecordId);

const EmptyRecords = ({isFailed, onRetry}: {isFailed: boolean; onRetry: () => void}) =>
  isFailed ? (
    <ErrorMessageWithRetry message={CANT_LOAD_RECORDS} onRety={onRetry} />
  ) : (
    <View style={styles.empty}>
      <Icon name="book-multiple-outline" type="material-community" size={40} />
      <EmptyListText text="Record list is empty..." />
    </View>
  );

/** The saved answers of a form, one user's at a time. */
const FormRecordsContainer = ({route}: FormRecordsProps) => {
  const {contentFormId, formPrototypeId, formName} = route.params;
  const {records, state, reload, forget} = useFormRecords(contentFormId);
  const {users, selectedUser, setChosenId} = useRecordUsers(formPrototypeId);
  const shown = useMemo(
    () => records.filter(({userId}) => userId === selectedUser.userId),
    [records, selectedUser.userId],
  );

  const open = ({formRecordId, createdOn, signature}: FormRecord) =>
    navigateToRoute(routes.FormRecordAnswers, {
      contentFormId,
      formRecordId,
      formRecordCreatedOn: createdOn,
      signature,
      userName: selectedUser.name,
    });

  return (
    <View style={styles.screen}>
      <SessionHeader title="Records" subTitle={formName} goBack={goBack} />
      <View style={styles.user}>
        <Select
          label="User"
          headerTitle="Users"
          data={users}
          value={selectedUser}
          keyExtractor={getUserKey}
          nameExtractor={getUserName}
          renderItem={renderUser}
          isErrorMessageAvailable={false}
          onChange={({userId}) => setChosenId(userId)}
        />
      </View>
      <LoadingView isLoading={state === 'loading'}>
        <PullToRefresh isRefreshing={state === 'refreshing'} onRefresh={() => reload(true)}>
          {refreshControl => (
            <RowList
              data={shown}
              keyExtractor={getKey}
              refreshControl={refreshControl}
              contentContainerStyle={styles.list}
              renderItem={({item}) => (
                // The list uses the row of a deleted record again: the next one isn't being deleted.
                <FormRecordItem
                  key={item.formRecordId}
                  record={item}
                  onOpen={open}
                  onDeleteFormRecord={forget}
                />
              )}
              ListEmptyComponent={
                <EmptyRecords isFailed={state === 'failed'} onRetry={() => reload()} />
              }
            />
          )}
        </PullToRefresh>
      </LoadingView>
    </View>
  );
};

export default withErrorBoundary(FormRecordsContainer);

const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: palette.surface},
  // Within its padding as wide as the records.
  user: {width: '100%', maxWidth: 450 + 2 * 16, alignSelf: 'center', padding: 16},
  list: {paddingHorizontal: 16, paddingBottom: 16},
  empty: {alignItems: 'center', paddingTop: 40},
});
