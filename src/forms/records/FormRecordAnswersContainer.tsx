import {Suspense, useCallback, useMemo, useState} from 'react';
import {FlatList, StyleSheet, View} from 'react-native';
import {openPage} from '@/core/actions/pageActions';
import {arrayToMapById} from '@/core/helpers/collections';
import {goBack} from '@/core/navigation/navigationService';
import type {FormCounterValue} from '@/core/records/answer';
import type {ContentForm, FormTab} from '@/core/records/form';
import {pageListMap} from '@/core/selectors/selectedQuestionSelectors';
import {contentSelector} from '@/core/selectors/sessionSelectors';
import {useAppDispatch, useAppSelector, useAppStore} from '@/core/store/hooks';
import {AnswerItem} from '@/forms/answering/answersList/AnswerItem';
import {
  answerListMapper,
  type FormAnswerListItem,
} from '@/forms/answering/answersList/answerListMapper';
import {
  getDefaultTabs,
  getElementKey,
  groupCoutersByAiObjects,
  isCounter,
} from '@/forms/backup/backupReaders';
import {useBackupFormData} from '@/forms/backup/useBackupFormData';
import {formsRequests} from '@/forms/formsRequests';
import {CounterControlContainer} from '@/forms/widgets/counters/CounterControlContainer';
import {TabsPanelListContainer} from '@/forms/widgets/tabs/TabsPanelListContainer';
import {SignaturePreview} from '@/ui/components/display/SignaturePreview';
import {
  ErrorBoundary,
  ErrorMessageWithRetry,
  type Resource,
  useResource,
  withErrorBoundary,
} from '@/ui/components/errors';
import {SessionHeader} from '@/ui/components/headers';
import {EmptyListText} from '@/ui/components/layout/EmptyListText';
import {Processing} from '@/ui/components/layout/Processing';
import {useApiFetch} from '@/ui/hooks/useApiFetch';
import {palette} from '@/ui/theme/palette';
import {formRecordCounterValuesMapper, type RecordedCount} from './recordCounterValues';

type RecordParams = {
  contentFormId: number;
  formRecordId: number;
  formRecordCreatedOn: string;
  signature?: string | null;
  userName: string;
};

type FormElementsProps = {
  form: ContentForm;
  signature?: string | null;
  counterValues: Resource<FormCounterValue[]>;
  answers: Resource<FormAnswerListItem[]>;
};

/** Counters first, then the questions that were answered. */
const FormElements = ({form, signature, counterValues, answers}: FormElementsProps) => {
  const dispatch = useAppDispatch();
  const values = counterValues.read();
  const items = answers.read();
  const countersValuesMap = useMemo(
    () => groupCoutersByAiObjects(form.counters, values),
    [form.counters, values],
  );
  const answersMap = useMemo(
    () => arrayToMapById(items, ({formControlId}) => formControlId),
    [items],
  );
  const isEmpty = items.length === 0 && form.counters.length === 0;
  return (
    <FlatList
      data={[...form.counters, ...form.controls]}
      keyExtractor={getElementKey}
      contentContainerStyle={styles.list}
      ListHeaderComponent={isEmpty ? <EmptyListText text="There are no answers" /> : undefined}
      ListFooterComponent={
        signature ? <SignaturePreview signature={signature} style={styles.signature} /> : undefined
      }
      renderItem={({item}) => {
        if (isCounter(item)) {
          return <CounterControlContainer control={item} countersValuesMap={countersValuesMap} />;
        }
        const answer = answersMap.get(item.controlId);
        return answer ? (
          <AnswerItem
            answer={answer}
            withUserName={false}
            withFormName={false}
            withTabs={false}
            isWhole
            onOpenPage={() => dispatch(openPage({pageId: answer.pageId}))}
          />
        ) : null;
      }}
    />
  );
};

type RecordElementsProps = {
  form: ContentForm;
  formRecordId: number;
  tabs: number[];
  signature?: string | null;
};

/** What a record holds under the chosen tabs. Each choice makes a new one, also after a failure. */
const RecordElements = ({form, formRecordId, tabs, signature}: RecordElementsProps) => {
  const apiFetch = useApiFetch();
  const store = useAppStore();
  const contentId = useAppSelector(contentSelector)?.contentId ?? 0;

  const counterValues = useResource(async () => {
    if (form.counters.length === 0) {
      return [];
    }
    const request = formsRequests.getAiCounterInfoByFormRecordRequest({contentId, formRecordId});
    return formRecordCounterValuesMapper((await apiFetch(request)).data as RecordedCount[]);
  });
  const answers = useResource(async () => {
    const request = formsRequests.getAnswersByFormRecordRequest({formRecordId, formTabs: tabs});
    const {data} = await apiFetch(request);
    const controls = arrayToMapById(form.controls, ({controlId}) => controlId);
    return answerListMapper(data as never, pageListMap(store.getState()), null, controls);
  });
  const reload = () => {
    counterValues.reload();
    answers.reload();
  };
  return (
    <ErrorBoundary
      onRetry={reload}
      renderFallback={retry => (
        <ErrorMessageWithRetry message="Can't load answers. Please try later." onRety={retry} />
      )}
    >
      <Suspense fallback={<Processing />}>
        <FormElements
          form={form}
          signature={signature}
          counterValues={counterValues.resource}
          answers={answers.resource}
        />
      </Suspense>
    </ErrorBoundary>
  );
};

/** The answers that a user has saved of a form. */
const FormRecordAnswersContainer = ({route}: {route: {params: RecordParams}}) => {
  const {contentFormId, formRecordId, formRecordCreatedOn, signature, userName} = route.params;
  const {getForm} = useBackupFormData();
  const form = getForm(contentFormId);
  const [selectedTabsIds, setSelectedTabsIds] = useState(() => getDefaultTabs(form));
  const [loadCount, setLoadCount] = useState(0);
  const changeTabs = useCallback(({tabId}: FormTab, panelIndex: number) => {
    setSelectedTabsIds(tabs => tabs.map((id, index) => (index === panelIndex ? tabId : id)));
    setLoadCount(count => count + 1);
  }, []);
  return (
    <View style={styles.screen}>
      <SessionHeader title={formRecordCreatedOn} subTitle={userName} goBack={goBack} />
      {form ? (
        <>
          <TabsPanelListContainer
            tabsPanels={form.tabspanels}
            selectedTabsIds={selectedTabsIds}
            changeTabs={changeTabs}
          />
          <RecordElements
            key={loadCount}
            form={form}
            formRecordId={formRecordId}
            tabs={selectedTabsIds}
            signature={signature}
          />
        </>
      ) : (
        <EmptyListText text="The form is no longer attached." />
      )}
    </View>
  );
};

export default withErrorBoundary(FormRecordAnswersContainer);

const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: palette.surface},
  list: {paddingBottom: 24},
  signature: {marginTop: 10},
});
