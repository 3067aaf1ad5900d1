import {format} from 'date-fns/format';
import {useRef} from 'react';
import type {UseFormReturn} from 'react-hook-form';
import {
  ScrollView,
  type ScrollViewInstance,
  StyleSheet,
  View,
  type ViewInstance,
} from 'react-native';
import {goBack} from '@/core/navigation/navigationService';
import {Gender} from '@/health/healthCodes';
import {RaisedButton} from '@/ui/components/buttons';
import HeaderComponent from '@/ui/components/headers';
import {FormikDateTimeInput, FormikInput, FormikSelect} from '@/ui/components/inputs';
import {ColumnView} from '@/ui/components/layout/ColumnView';
import {KeyboardAvoidingWrapper} from '@/ui/components/layout/KeyboardAvoidingWrapper';
import {useFieldInSight} from '@/ui/hooks/useFieldInSight';
import {useInsets} from '@/ui/theme/useInsets';
import {DependentFieldsContainer} from './DependentFieldsContainer';
import {MeasureInput} from './MeasureInput';
import {type ProfileFormValues, SystemOfMeasureName} from './profileFormValues';

type UserProfileProps = {
  form: UseFormReturn<ProfileFormValues>;
  showHealthData: boolean;
  isProcessing: boolean;
  isSaveDisabled: boolean;
  onSave: () => void;
};

const showDate = (date: string) => (date ? format(new Date(date), 'MMM dd, yyyy') : '');

const HealthFields = ({form}: {form: UseFormReturn<ProfileFormValues>}) => {
  const {errors, isSubmitted} = form.formState;
  const systemOfMeasure = form.watch('systemOfMeasure');
  return (
    <>
      <FormikDateTimeInput
        formikProps={form}
        name="dateOfBirth"
        label="Date of birth"
        mode="date"
        transformValue={showDate}
      />
      <FormikSelect formikProps={form} name="gender" label="Gender" data={Object.keys(Gender)} />
      <FormikSelect
        formikProps={form}
        name="systemOfMeasure"
        label="System of measure"
        data={Object.keys(SystemOfMeasureName)}
        errorMessage={isSubmitted ? errors.systemOfMeasure?.message : undefined}
      />
      {systemOfMeasure === 'Metric' && (
        <>
          <MeasureInput form={form} name="heightCm" label="Height cm." />
          <MeasureInput form={form} name="weightKg" label="Weight kg." placeholder="Weight kg" />
        </>
      )}
      {systemOfMeasure === 'Imperial' && (
        <>
          <MeasureInput form={form} name="heightFt" label="Height ft." />
          <MeasureInput form={form} name="heightIn" label="Height in." follower="heightCm" />
          <MeasureInput form={form} name="weightLbs" label="Weight lbs." follower="weightKg" />
        </>
      )}
    </>
  );
};

export const UserProfile = ({
  form,
  showHealthData,
  isProcessing,
  isSaveDisabled,
  onSave,
}: UserProfileProps) => {
  const {bottom} = useInsets();
  const area = useRef<ScrollViewInstance>(null);
  const fields = useRef<ViewInstance>(null);
  useFieldInSight(area, fields);
  return (
    <View style={styles.screen}>
      <HeaderComponent title="Profile Details" goBack={goBack} />
      <KeyboardAvoidingWrapper>
        <ScrollView
          ref={area}
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={{paddingBottom: bottom}}
        >
          <View ref={fields}>
            <ColumnView style={styles.column}>
              <FormikInput formikProps={form} name="firstName" label="First Name" />
              <FormikInput formikProps={form} name="lastName" label="Last Name" />
              {showHealthData && <HealthFields form={form} />}
              <DependentFieldsContainer form={form} />
              <RaisedButton
                title="Save"
                onPress={onSave}
                loading={isProcessing}
                disabled={isSaveDisabled}
                containerStyle={styles.save}
              />
            </ColumnView>
          </View>
        </ScrollView>
      </KeyboardAvoidingWrapper>
    </View>
  );
};

const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: '#fff'},
  column: {padding: 16},
  save: {marginTop: 10},
});
