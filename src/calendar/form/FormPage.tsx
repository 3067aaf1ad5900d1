import type {ReactNode} from 'react';
import {ScrollView, StyleSheet} from 'react-native';
import {RaisedButton} from '@/ui/components/buttons';
import {ColumnView} from '@/ui/components/layout/ColumnView';
import {useInsets} from '@/ui/theme/useInsets';

type FormPageProps = {
  children: ReactNode;
  buttonTitle: string;
  onSubmit: () => void;
  isSaving: boolean;
  isDisabled?: boolean;
};

/** The fields of a form, and below them the button that sends it. */
export const FormPage = ({
  children,
  buttonTitle,
  onSubmit,
  isSaving,
  isDisabled,
}: FormPageProps) => {
  const {bottom} = useInsets();
  return (
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={{paddingBottom: bottom}}>
      <ColumnView style={styles.column}>
        {children}
        <RaisedButton
          title={buttonTitle}
          onPress={onSubmit}
          loading={isSaving}
          disabled={isDisabled}
          containerStyle={styles.button}
        />
      </ColumnView>
    </ScrollView>
  );
};

const styles = StyleSheet.create({
  column: {padding: 16, gap: 4},
  button: {marginTop: 16},
});
