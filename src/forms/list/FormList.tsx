/*
 * Lays out the screen with the session's forms: header, refreshable list, attach button and, where
 * it applies, the button that submits for review. All data and callbacks come from
 * `FormListContainer`; the screen itself has no state. Each visible form goes to a
 * `FormItemContainer` together with its status, looked up by `contentFormId`.
 */
import {StyleSheet, View} from 'react-native';
import type {ContentForm, FormStatus} from '@/core/records/form';
import {PullToRefresh} from '@/platform/pullToRefresh';
import {RaisedButton} from '@/ui/components/buttons';
import {SessionHeader} from '@/ui/components/headers';
import {EmptyListText} from '@/ui/components/layout/EmptyListText';
import {Processing} from '@/ui/components/layout/Processing';
import {RowList} from '@/ui/components/layout/RowList';
import {palette} from '@/ui/theme/palette';
import {GoToCallButtonContainer} from '@/users/GoToCallButtonContainer';
import {ActionPanel} from './ActionPanel';
import {FormItemContainer} from './FormItemContainer';

type FormListProps = {
  /**
   * Includes the forms that `hiddenPrototypeIds` keeps from view.
   */
  forms: ContentForm[];
  /** Forms that are being merged into the session: they count, but don't show. */
  hiddenPrototypeIds: ReadonlySet<number>;
  formStatusesMap: ReadonlyMap<number | string, FormStatus>;
  /**
   * False holds back the whole screen, header and buttons included.
   */
  initialized: boolean;
  /**
   * Drives the sign of the pull to refresh, whereas `isLoading` belongs to the submit button.
   */
  isProcessing: boolean;
  isAbleToEdit: boolean;
  isSendForSessionReviewAvailable: boolean;
  /**
   * The button stays in view but can't be pressed.
   */
  disabledSumbitForReview: boolean;
  /** The forms are being sent to the review. */
  isLoading: boolean;
  formsTitle: string;
  formWord: string;
  onAttachForm: () => void;
  updateForms: () => void;
  sendFormsForReview: () => void;
};

/**
 * The id within the session identifies a row, so it stays the same row when the order of the list
 * changes.
 */
const getKey = ({contentFormId}: ContentForm) => String(contentFormId);

export const FormList = (props: FormListProps) => {
  const {forms, hiddenPrototypeIds, formStatusesMap, formsTitle} = props;
  // Without this an empty list would claim that nothing is attached, although the forms merely
  // haven't been read yet.
  if (!props.initialized) {
    return <Processing />;
  }
  // `renderItem` also reads the statuses, so they are passed as `extraData`: when only a status
  // changes, `forms` is still the same array and gives the list no reason to redraw. A hidden form
  // draws null but remains in `data`. Of three forms with one hidden, two rows show; with all
  // three hidden no row shows, and the empty text doesn't either.
  return (
    <View style={styles.screen}>
      <SessionHeader
        title={formsTitle}
        rightComponent={<GoToCallButtonContainer />}
        blockGoBackDuringCall
      />
      <PullToRefresh isRefreshing={props.isProcessing} onRefresh={props.updateForms}>
        {refreshControl => (
          <RowList
            data={forms}
            extraData={formStatusesMap}
            keyExtractor={getKey}
            refreshControl={refreshControl}
            renderItem={({item}) =>
              hiddenPrototypeIds.has(item.formPrototypeId) ? null : (
                <FormItemContainer
                  form={item}
                  status={formStatusesMap.get(item.contentFormId)?.status}
                />
              )
            }
            ListEmptyComponent={
              <EmptyListText text={`No ${formsTitle.toLowerCase()} have been attached`} />
            }
            ListFooterComponent={<View style={styles.footer} />}
          />
        )}
      </PullToRefresh>
      <ActionPanel
        visible={props.isAbleToEdit}
        formWord={props.formWord}
        onAttachForm={props.onAttachForm}
        containerStyle={[
          styles.attach,
          props.isSendForSessionReviewAvailable && styles.aboveSubmit,
        ]}
      />
      {props.isSendForSessionReviewAvailable && (
        <RaisedButton
          title="Submit For Review"
          loading={props.isLoading}
          disabled={props.disabledSumbitForReview}
          onPress={props.sendFormsForReview}
          containerStyle={styles.submit}
        />
      )}
    </View>
  );
};

/**
 * `aboveSubmit` follows `attach` in the style array, so its `bottom` of 60 replaces the 10 and the
 * round button clears the submit button.
 */
const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: palette.surface},
  // The last row scrolls clear of the buttons.
  footer: {height: 80},
  attach: {position: 'absolute', right: 10, bottom: 10},
  aboveSubmit: {bottom: 60},
  submit: {marginVertical: 6, marginHorizontal: 16},
});
