/*
 * Lays out the profile form: the names, the health fields if they are wanted, and the save button.
 * The parent owns the form object, and the inputs here share it. DependentFieldsContainer sits
 * among them without drawing anything and fills in the measures of the system that isn't shown.
 */
import {format} from 'date-fns/format';
import type {UseFormReturn} from 'react-hook-form';
import {StyleSheet, View} from 'react-native';
import {goBack} from '@/core/navigation/navigationService';
import {Gender} from '@/health/healthCodes';
import HeaderComponent from '@/ui/components/headers';
import {FormikDateTimeInput, FormikInput, FormikSelect} from '@/ui/components/inputs';
import {FormPage} from '@/ui/components/layout/FormPage';
import {KeyboardAvoidingWrapper} from '@/ui/components/layout/KeyboardAvoidingWrapper';
import {DependentFieldsContainer} from './DependentFieldsContainer';
import {MeasureInput} from './MeasureInput';
import {type ProfileFormValues, SystemOfMeasureName} from './profileFormValues';

type UserProfileProps = {
  form: UseFormReturn<ProfileFormValues>;
  showHealthData: boolean;
  /**
   * True while the latest measurements load as well as during a save.
   */
  isProcessing: boolean;
  /**
   * Set when the app is offline or the form equals the initial values.
   */
  isSaveDisabled: boolean;
  /**
   * Already wrapped in handleSubmit by the parent, so validation runs before anything is saved.
   */
  onSave: () => void;
};

/**
 * An empty date has to be caught first, as format throws on an invalid Date.
 */
const showDate = (date: string) => (date ? format(new Date(date), 'MMM dd, yyyy') : '');

const HealthFields = ({form}: {form: UseFormReturn<ProfileFormValues>}) => {
  // An error on the system of measure is held back until the first attempt to submit.
  const {errors, isSubmitted} = form.formState;
  // Watched, so that a new choice redraws the fields at once. Until a system is chosen, neither
  // group of measures appears.
  const systemOfMeasure = form.watch('systemOfMeasure');
  // The imperial fields name a follower because validation can fail on a hidden metric value. Feet
  // and inches together make one heightCm, so its error is shown once, under the inches; that of
  // weightKg appears under the pounds.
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
}: UserProfileProps) => (
  <View style={styles.screen}>
    <HeaderComponent title="Profile Details" goBack={goBack} />
    <KeyboardAvoidingWrapper>
      <FormPage
        buttonTitle="Save"
        onSubmit={onSave}
        isSaving={isProcessing}
        isDisabled={isSaveDisabled}
      >
        <FormikInput formikProps={form} name="firstName" label="First Name" />
        <FormikInput formikProps={form} name="lastName" label="Last Name" />
        {showHealthData && <HealthFields form={form} />}
        <DependentFieldsContainer form={form} />
      </FormPage>
    </KeyboardAvoidingWrapper>
  </View>
);

const styles = StyleSheet.create({screen: {flex: 1, backgroundColor: '#fff'}});
