import type {StyleProp, ViewStyle} from 'react-native';
import {RoundButton} from '@/ui/components/buttons';

type ActionPanelProps = {
  visible: boolean;
  /** What the button attaches. */
  formWord: string;
  onAttachForm: () => void;
  containerStyle?: StyleProp<ViewStyle>;
};

/** The way to a further form, under the thumb. */
export const ActionPanel = ({visible, formWord, onAttachForm, containerStyle}: ActionPanelProps) =>
  visible && (
    <RoundButton
      icon={{name: 'plus', type: 'material-community', size: 30}}
      accessibilityLabel={`Attach ${formWord}`}
      onPress={onAttachForm}
      containerStyle={containerStyle}
    />
  );
