import {useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {goBack, navigateToRoute} from '@/core/navigation/navigationService';
import {routes} from '@/core/navigation/routes';
import type {FormControl} from '@/core/records/form';
import {formsRequests} from '@/forms/formsRequests';
import {withErrorBoundary} from '@/ui/components/errors';
import {SessionHeader} from '@/ui/components/headers';
import {useApiFetch} from '@/ui/hooks/useApiFetch';
import {palette} from '@/ui/theme/palette';
import type {ServerListedAnswer} from './answerListMapper';
import {defaultAnswersFilter, getFilterQuery} from './answersFilter';
import {FilterContainer} from './FilterContainer';
import {FormAnswerListContainer} from './FormAnswerListContainer';

type AnswersListByControlProps = {
  route: {params: {control: FormControl; contentFormId: number}};
};

/** What everybody has answered to one question. */
const AnswersListByControlContainer = ({route}: AnswersListByControlProps) => {
  const {control, contentFormId} = route.params;
  const {controlId} = control;
  const apiFetch = useApiFetch();
  const [filter, setFilter] = useState(defaultAnswersFilter);
  return (
    <View style={styles.screen}>
      <SessionHeader
        title="Answers"
        subTitle={control.label}
        goBack={goBack}
        rightComponent={
          <FilterContainer
            filter={filter}
            onChange={setFilter}
            onReset={() => setFilter(defaultAnswersFilter)}
          />
        }
      />
      <FormAnswerListContainer
        imagePreviewAvailable
        filter={filter}
        getAnswerList={async (chosen, skip, take) => {
          const {userId, statuses} = getFilterQuery(chosen);
          const query = {controlId, contentFormId, skip, take, userId, statuses};
          const request = formsRequests.getFormAnswersByQuestionControlRequest(query);
          return (await apiFetch(request)).data as ServerListedAnswer[];
        }}
        onAnswerPress={answer => navigateToRoute(routes.DiscussAnswer, {answer})}
      />
    </View>
  );
};

export default withErrorBoundary(AnswersListByControlContainer);

const styles = StyleSheet.create({screen: {flex: 1, backgroundColor: palette.surface}});
