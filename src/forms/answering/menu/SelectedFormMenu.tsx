import {communityIcon} from '@/ui/components/display/Icon';
import {ActionSheet, ActionSheetItem} from '@/ui/components/sheets';

type SelectedFormMenuProps = {
  formName: string;
  signTitle: string;
  isRecordAvailable: boolean;
  isSignAvailable: boolean;
  areRecordsAvailable: boolean;
  isOfflineMode: boolean;
  /** A record is being made. */
  isBusy: boolean;
  saveRecord: () => void;
  sign: () => void;
  openRecords: () => void;
};

export const SelectedFormMenu = (props: SelectedFormMenuProps) => (
  <ActionSheet isVertical sheetHeaderTitle={props.formName}>
    {props.isRecordAvailable && (
      <ActionSheetItem
        autoClose
        title="Save record"
        icon={communityIcon('book-plus-outline')}
        disabled={props.isOfflineMode || props.isBusy}
        onPress={props.saveRecord}
      />
    )}
    {props.isSignAvailable && (
      <ActionSheetItem
        autoClose
        title={props.signTitle}
        icon={communityIcon('file-sign')}
        disabled={props.isOfflineMode || props.isBusy}
        onPress={props.sign}
      />
    )}
    {props.areRecordsAvailable && (
      <ActionSheetItem
        autoClose
        title="Open records"
        icon={communityIcon('book-multiple-outline')}
        disabled={props.isOfflineMode}
        onPress={props.openRecords}
      />
    )}
  </ActionSheet>
);
