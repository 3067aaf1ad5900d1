/*
 * Provides two stories about action sheets: one draws the sheet directly from editable arguments,
 * the other opens a modal sheet with a button. The modal needs state for its visibility, so it
 * gets a component of its own in which a hook can live. Item presses in both go to the log.
 */
import {useState} from 'react';
import {communityIcon} from '@/ui/components/display/Icon';
import {OutlineButton} from '../../components/buttons/plainButtons';
import {
  ActionSheet,
  ActionSheetItem,
  ActionSheetModal,
  ActionSheetModalItem,
} from '../../components/sheets';
import {type LogAction, story} from '../story';

/**
 * Matched to the items by position, so a fourth item has no icon here and the first story falls
 * back on 'bat'.
 */
const icons = ['eye-outline', 'delete-outline', 'comment-check-outline'] as const;

/**
 * An item press only logs; visibility returns to false through closeActionSheetModal alone.
 */
const ActionSheetModalStory = ({log}: {log: LogAction}) => {
  const [isVisible, setIsVisible] = useState(false);
  return (
    <>
      <OutlineButton title="Open" onPress={() => setIsVisible(true)} />
      <ActionSheetModal
        sheetHeaderTitle="A sheet that its screen opens, with a title so long that it takes two lines"
        isVisible={isVisible}
        closeActionSheetModal={() => setIsVisible(false)}
      >
        {['first', 'second'].map((title, index) => (
          <ActionSheetModalItem
            key={title}
            title={title}
            icon={communityIcon(icons[index])}
            onPress={() => log('On item press', title)}
          />
        ))}
      </ActionSheetModal>
    </>
  );
};

export const actionSheetStories = [
  story({
    name: 'Actionsheet',
    args: {
      actionSheetItems: ['first', 'second', 'third'],
      isDisabled: false,
      color: 'black',
      disableFirstItem: false,
    },
    controls: {color: 'color'},
    // Titles double as keys, so the edited list shouldn't repeat one. disableFirstItem concerns
    // index 0 only, whereas isDisabled goes to the sheet itself.
    render: ({actionSheetItems, isDisabled, color, disableFirstItem}, log) => (
      <ActionSheet sheetHeaderTitle="Title" isDisabled={isDisabled} color={color}>
        {actionSheetItems.map((title, index) => (
          <ActionSheetItem
            key={title}
            title={title}
            icon={communityIcon(icons[index] ?? 'bat')}
            disabled={disableFirstItem && index === 0}
            onPress={() => log('On item press', title)}
          />
        ))}
      </ActionSheet>
    ),
  }),
  story({
    name: 'ActionSheetModal',
    render: (_, log) => <ActionSheetModalStory log={log} />,
  }),
];
