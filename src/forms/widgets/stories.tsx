import {useState} from 'react';
import {ScrollView, StyleSheet, View} from 'react-native';
import {ControlContentType, ControlType, type FormControl} from '@/core/records/form';
import {type LogAction, type StoryGroup, story} from '@/ui/catalogue/story';
import {CounterControl} from './counters/CounterControl';
import {QuestionControl} from './QuestionControl';
import {TabsPanelListContainer} from './tabs/TabsPanelListContainer';

const makeQuestion = (type: number, label: string, options: string[] = []): FormControl => ({
  controlId: type,
  type,
  controlContentType: ControlContentType.Basic,
  label,
  options: options.map((value, index) => ({
    optionId: index + 1,
    order: index,
    value,
    conditions: [],
  })),
  order: type,
  info: null,
  conditions: [],
});

const questions = [
  makeQuestion(ControlType.Textbox, 'Who opened the hatch?'),
  {
    ...makeQuestion(ControlType.Textbox, 'Number on the plate'),
    controlId: 101,
    controlContentType: ControlContentType.QRCode,
  },
  {
    ...makeQuestion(ControlType.Textbox, 'Temperature'),
    controlId: 102,
    controlContentType: ControlContentType.Temprerature,
  },
  makeQuestion(ControlType.Textarea, 'What did you see?'),
  makeQuestion(ControlType.CheckboxList, 'What is broken?', [
    'Tiles',
    'Gutter',
    'The flashing around the chimney, or the mortar that holds it',
  ]),
  makeQuestion(ControlType.Radiobuttons, 'Is the ladder safe?', ['Yes', 'No', 'Not checked']),
  makeQuestion(ControlType.Select, 'Side of the roof', ['North', 'East', 'South', 'West']),
  makeQuestion(ControlType.Date, 'Last inspection'),
  makeQuestion(ControlType.DateTime, 'Next visit'),
];

const QuestionsStory = ({log, ...states}: {log: LogAction; disabled: boolean}) => (
  <ScrollView style={styles.area} contentContainerStyle={styles.column}>
    {questions.map(control => (
      <QuestionControl
        key={control.controlId}
        {...states}
        isControlOnReview={states.disabled}
        control={control}
        onChange={answer => log('Answered', answer)}
      />
    ))}
  </ScrollView>
);

const panels = [
  {name: 'Floor', order: 1, tabs: ['Ground floor', 'First floor', 'Attic']},
  {
    name: 'Room',
    order: 2,
    tabs: ['Hall', 'Kitchen', 'Bathroom', 'Conservatory', 'Cellar', 'Garage'],
  },
].map(({tabs, ...panel}) => ({
  ...panel,
  tabs: tabs.map((tabName, order) => ({
    tabId: panel.order * 10 + order,
    formTabPanelId: panel.order,
    order,
    tabName,
  })),
}));

const TabsStory = () => {
  const [selected, setSelected] = useState([10, 20]);
  return (
    <View style={styles.area}>
      <TabsPanelListContainer
        tabsPanels={panels}
        selectedTabsIds={selected}
        changeTabs={({tabId}, index) =>
          setSelected(ids => ids.map((id, place) => (place === index ? tabId : id)))
        }
      />
    </View>
  );
};

const counter = {counterId: '1_1', aiObjectId: 1, formId: 1, countObjects: true, order: 1};

export const formStories: StoryGroup = {
  title: 'Forms',
  stories: [
    story({
      name: 'Questions',
      args: {disabled: false},
      render: (args, log) => <QuestionsStory {...args} log={log} />,
    }),
    story({name: 'Tabs', render: () => <TabsStory />}),
    story({
      name: 'Counters',
      args: {isActive: true},
      render: ({isActive}) => (
        <ScrollView style={styles.area}>
          {[0, 3, 2].map((limit, index) => (
            <CounterControl
              key={limit}
              control={{...counter, label: ['Chimneys', 'Ladders', 'Cracks'][index], limit}}
              value={3}
              isActive={isActive}
              isLimitEsceed={limit === 2}
            />
          ))}
        </ScrollView>
      ),
    }),
  ],
};

const styles = StyleSheet.create({
  area: {width: '100%', backgroundColor: '#fff'},
  column: {gap: 16, padding: 16},
});
