/*
 * Lays out a form as one scrolling column: the given fields come first, then a raised button that
 * calls `onSubmit`. Refs to the scroll view and to the view around its content go to
 * `useFieldInSight`. The form's values aren't kept here; the caller owns them and passes the
 * fields, the button's title and the flags for saving and disabled.
 */
import {type ReactNode, useRef} from 'react';
import {
  ScrollView,
  type ScrollViewInstance,
  StyleSheet,
  View,
  type ViewInstance,
} from 'react-native';
import {useFieldInSight} from '@/ui/hooks/useFieldInSight';
import {useInsets} from '@/ui/theme/useInsets';
import {RaisedButton} from '../buttons';
import {ColumnView} from './ColumnView';

type FormPageProps = {
  children: ReactNode;
  buttonTitle: string;
  onSubmit: () => void;
  isSaving: boolean;
  isDisabled?: boolean;
};

/** The fields of a form, and below them the button that sends it. No keyboard covers what is written in. */
export const FormPage = ({
  children,
  buttonTitle,
  onSubmit,
  isSaving,
  isDisabled,
}: FormPageProps) => {
  // The lower inset pads the scrolled content, not the scroll view itself, so the button can be
  // scrolled clear of the window's lower edge.
  const {bottom} = useInsets();
  const page = useRef<ScrollViewInstance>(null);
  const content = useRef<ViewInstance>(null);
  useFieldInSight(page, content);
  return (
    <ScrollView
      ref={page}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={{paddingBottom: bottom}}
    >
      <View ref={content}>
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
      </View>
    </ScrollView>
  );
};

const styles = StyleSheet.create({
  column: {padding: 16, gap: 4},
  button: {marginTop: 16},
});
