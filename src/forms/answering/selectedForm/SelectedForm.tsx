import {FlatList, StyleSheet, View} from 'react-native';
import {goBack} from '@/core/navigation/navigationService';
import type {QuestionStatus} from '@/core/records/answer';
import type {ContentForm, FormControl, FormTab} from '@/core/records/form';
import {ActionControlsList} from '@/forms/actions/ActionControlsList';
import {type FormElement, getElementKey, isCounter} from '@/forms/backup/backupReaders';
import {CounterControlContainer} from '@/forms/widgets/counters/CounterControlContainer';
import {TabsPanelListContainer} from '@/forms/widgets/tabs/TabsPanelListContainer';
import {SessionHeader} from '@/ui/components/headers';
import {EmptyListText} from '@/ui/components/layout/EmptyListText';
import {palette} from '@/ui/theme/palette';
import {FormTitleRow} from '../filter/FormTitleRow';
import {SelectedFormMenuContainer} from '../menu/SelectedFormMenuContainer';
import {ControlItem} from './ControlItem';

type SelectedFormProps = {
  form: ContentForm;
  formTitle: string;
  formsTitle: string;
  elements: FormElement[];
  statuses: ReadonlyMap<number, QuestionStatus>;
  countersValues: ReadonlyMap<number, number>;
  selectedTabs: number[];
  changeTabs: (tab: FormTab, panelIndex: number) => void;
  openQuestion: (control: FormControl) => void;
};

export const SelectedForm = ({
  form,
  formTitle,
  formsTitle,
  elements,
  statuses,
  countersValues,
  selectedTabs,
  changeTabs,
  openQuestion,
}: SelectedFormProps) => (
  <View style={styles.screen}>
    <SessionHeader
      title={form.formName}
      applyTitleFormating={false}
      subTitle={formsTitle}
      goBack={goBack}
      rightComponent={<SelectedFormMenuContainer form={form} />}
    />
    <FlatList
      data={elements}
      keyExtractor={getElementKey}
      initialNumToRender={15}
      ListHeaderComponent={
        <>
          <FormTitleRow title={formTitle} />
          <TabsPanelListContainer
            tabsPanels={form.tabspanels}
            selectedTabsIds={selectedTabs}
            changeTabs={changeTabs}
          />
        </>
      }
      ListEmptyComponent={
        form.actionControls.length === 0 ? (
          <EmptyListText text={`No ${formTitle} answers found`} />
        ) : undefined
      }
      ListFooterComponent={<ActionControlsList actionControls={form.actionControls} />}
      renderItem={({item}) =>
        isCounter(item) ? (
          <CounterControlContainer control={item} countersValuesMap={countersValues} />
        ) : (
          <ControlItem
            control={item}
            status={statuses.get(item.controlId)?.status}
            openQuestion={openQuestion}
          />
        )
      }
    />
  </View>
);

const styles = StyleSheet.create({screen: {flex: 1, backgroundColor: palette.surface}});
