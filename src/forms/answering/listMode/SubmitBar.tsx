import {useSyncExternalStore} from 'react';
import {StyleSheet, View} from 'react-native';
import {RaisedButton} from '@/ui/components/buttons/plainButtons';
import {palette} from '@/ui/theme/palette';
import {ConfirmationContainer} from '../confirmation/ConfirmationContainer';
import type {UnsentAnswers} from '../unsent/unsentAnswers';

type SubmitBarProps = {
  unsent: UnsentAnswers;
  isAvailable: boolean;
  submit: () => void;
  /** Where the user's answers can be confirmed. */
  confirmedFormId?: number;
};

/** Under the thumb, whichever question shows. */
export const SubmitBar = ({unsent, isAvailable, submit, confirmedFormId}: SubmitBarProps) => {
  const hasAnswers = useSyncExternalStore(unsent.subscribe, unsent.hasAnswers);
  return (
    <View style={styles.bar}>
      <RaisedButton
        title="Submit"
        containerStyle={styles.button}
        disabled={!isAvailable || !hasAnswers}
        onPress={submit}
      />
      {confirmedFormId !== undefined && (
        <ConfirmationContainer contentFormId={confirmedFormId} unsent={unsent} />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    gap: 12,
    paddingVertical: 10,
    paddingHorizontal: 16,
    borderTopWidth: 1,
    borderTopColor: palette.line,
    backgroundColor: palette.surface,
  },
  button: {flex: 1},
});
