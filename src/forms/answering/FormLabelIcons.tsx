import {StyleSheet, View} from 'react-native';
import Icon from '@/ui/components/display/Icon';
import {toInk} from '@/ui/theme/contrast';
import {useTheme} from '@/ui/theme/useTheme';

export type FormLabelIconsProps = {
  isInfoAvailable: boolean;
  isAnswersListAvailable: boolean;
  openQuestionInfo: () => void;
  openAnswersList: () => void;
};

/** What there is to know of a question, at the end of its label. */
export const FormLabelIcons = ({
  isInfoAvailable,
  isAnswersListAvailable,
  openQuestionInfo,
  openAnswersList,
}: FormLabelIconsProps) => {
  const look = {
    type: 'material-community',
    size: 26,
    color: toInk(useTheme().colors.primary),
    containerStyle: styles.icon,
  } as const;
  return (
    <View style={styles.icons}>
      {isAnswersListAvailable && (
        <Icon
          {...look}
          name="comment-check-outline"
          accessibilityLabel="Answers"
          onPress={openAnswersList}
        />
      )}
      {isInfoAvailable && (
        <Icon
          {...look}
          name="information-outline"
          accessibilityLabel="Question info"
          onPress={openQuestionInfo}
        />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  icons: {flexDirection: 'row'},
  icon: {width: 44, height: 44},
});
