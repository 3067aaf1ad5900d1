import {useCallback, useMemo, useState} from 'react';
import {navigateToRoute} from '@/core/navigation/navigationService';
import {routes} from '@/core/navigation/routes';
import type {FormControl, FormTab} from '@/core/records/form';
import {tenantSettingsSelector} from '@/core/selectors/appSettingsSelectors';
import {useAppSelector} from '@/core/store/hooks';
import {getDefaultTabs} from '@/forms/backup/backupReaders';
import {withErrorBoundary} from '@/ui/components/errors';
import {Processing} from '@/ui/components/layout/Processing';
import {useFormOfScreen} from '../useFormOfScreen';
import {SelectedForm} from './SelectedForm';

type SelectedFormContainerProps = {route: {params: {contentFormId: number}}};

/** The questions of a form, each opening on a screen of its own. */
const SelectedFormContainer = ({route}: SelectedFormContainerProps) => {
  const {contentFormId} = route.params;
  const {form, getQuestionStatuses, getControls, getCounters} = useFormOfScreen(contentFormId);
  const {formTitle = 'Form', formsTitle = 'Forms'} = useAppSelector(tenantSettingsSelector);
  const [selectedTabs, setSelectedTabs] = useState(() => getDefaultTabs(form));

  const statuses = useMemo(
    () => getQuestionStatuses(contentFormId, selectedTabs),
    [getQuestionStatuses, contentFormId, selectedTabs],
  );
  const elements = useMemo(() => getControls(form, statuses), [getControls, form, statuses]);
  const countersValues = useMemo(() => getCounters(form), [getCounters, form]);

  const changeTabs = useCallback(
    ({tabId}: FormTab, panelIndex: number) =>
      setSelectedTabs(ids => ids.map((id, index) => (index === panelIndex ? tabId : id))),
    [],
  );
  const openQuestion = useCallback(
    ({controlId}: FormControl) =>
      navigateToRoute(routes.SelectedQuestion, {controlId, contentFormId, selectedTabs}),
    [contentFormId, selectedTabs],
  );

  return form ? (
    <SelectedForm
      form={form}
      formTitle={formTitle}
      formsTitle={formsTitle}
      elements={elements}
      statuses={statuses}
      countersValues={countersValues}
      selectedTabs={selectedTabs}
      changeTabs={changeTabs}
      openQuestion={openQuestion}
    />
  ) : (
    <Processing />
  );
};

export default withErrorBoundary(SelectedFormContainer);
