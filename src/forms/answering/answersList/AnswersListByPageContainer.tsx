import {useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {openPage} from '@/core/actions/pageActions';
import {writeFullTime} from '@/core/helpers/dates';
import {goBack, navigateToRoute} from '@/core/navigation/navigationService';
import {routes} from '@/core/navigation/routes';
import type {ContentPage} from '@/core/records/page';
import {useAppDispatch} from '@/core/store/hooks';
import {formsRequests} from '@/forms/formsRequests';
import {PageCard, PageInfoText} from '@/pages/details/PageCard';
import {getPageName} from '@/pages/getPageName';
import {withErrorBoundary} from '@/ui/components/errors';
import {SessionHeader} from '@/ui/components/headers';
import {useApiFetch} from '@/ui/hooks/useApiFetch';
import {palette} from '@/ui/theme/palette';
import type {ServerListedAnswer} from './answerListMapper';
import {defaultAnswersFilter, getFilterQuery} from './answersFilter';
import {FilterContainer} from './FilterContainer';
import {FormAnswerListContainer} from './FormAnswerListContainer';

/** What everybody has answered on one page, in all forms. */
const AnswersListByPageContainer = ({route}: {route: {params: {page: ContentPage}}}) => {
  const {page} = route.params;
  const {pageId} = page;
  const dispatch = useAppDispatch();
  const apiFetch = useApiFetch();
  const [filter, setFilter] = useState(defaultAnswersFilter);
  return (
    <View style={styles.screen}>
      <SessionHeader
        title="Answers"
        subTitle={page.name}
        goBack={goBack}
        rightComponent={
          <FilterContainer
            isFormFilterAvailable
            filter={filter}
            onChange={setFilter}
            onReset={() => setFilter(defaultAnswersFilter)}
          />
        }
      />
      <PageCard page={page} onPress={() => dispatch(openPage({pageId}))}>
        <PageInfoText icon="image">{getPageName(page)}</PageInfoText>
        <PageInfoText icon="account-circle">{page.owner.name}</PageInfoText>
        <PageInfoText icon="clock-time-four-outline">{writeFullTime(page.createdOn)}</PageInfoText>
      </PageCard>
      <FormAnswerListContainer
        imagePreviewAvailable={false}
        filter={filter}
        getAnswerList={async (chosen, skip, take) => {
          const query = {pageId, skip, take, ...getFilterQuery(chosen)};
          const {data} = await apiFetch(formsRequests.getFormAnswersByPageRequest(query));
          return data as ServerListedAnswer[];
        }}
        onAnswerPress={answer => navigateToRoute(routes.DiscussAnswerByPage, {answer})}
      />
    </View>
  );
};

export default withErrorBoundary(AnswersListByPageContainer);

const styles = StyleSheet.create({screen: {flex: 1, backgroundColor: palette.surface}});
