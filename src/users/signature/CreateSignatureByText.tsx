/*
 * Draws the modal in which a signature is typed and previewed. It holds no state: the text, its
 * rendered form and the loading flag come in as props, and edits, presses and dismissals go back
 * through callbacks. The back button and a tap on the backdrop call `onClose` even while loading,
 * so the owner must cope with a close during a running request.
 */
import {ScrollView, StyleSheet, View} from 'react-native';
import {RaisedButton} from '@/ui/components/buttons';
import {SignaturePreview} from '@/ui/components/display/SignaturePreview';
import Text from '@/ui/components/display/Text';
import {Input} from '@/ui/components/inputs';
import {Spinner} from '@/ui/components/layout/Spinner';
import {Modal} from '@/ui/components/sheets';
import {signatureCardStyle} from './signatureCardStyle';

type CreateSignatureByTextProps = {
  isVisible: boolean;
  /**
   * While true, the input and the button are disabled and a spinner covers the card, so the text
   * can't change and a second press starts nothing.
   */
  isLoading: boolean;
  /**
   * Empty text disables the button; spaces alone don't, since nothing is trimmed here.
   */
  text: string;
  /** The typed text as it will look. */
  signature: string;
  buttonText: string;
  onChangeText: (text: string) => void;
  onCreate: () => void;
  onClose: () => void;
};

export const CreateSignatureByText = ({
  isVisible,
  isLoading,
  text,
  signature,
  buttonText,
  onChangeText,
  onCreate,
  onClose,
}: CreateSignatureByTextProps) => (
  <Modal
    aria-label="Create signature"
    isVisible={isVisible}
    onBackButtonPress={onClose}
    onBackdropPress={onClose}
    style={styles.area}
  >
    <View style={signatureCardStyle}>
      <ScrollView
        keyboardShouldPersistTaps="handled"
        alwaysBounceVertical={false}
        contentContainerStyle={styles.content}
      >
        <Text heading={3}>Type your signature:</Text>
        <Input
          value={text}
          onChangeText={onChangeText}
          accessibilityLabel="Your signature"
          maxLength={30}
          autoCorrect={false}
          disabled={isLoading}
          isErrorMessageAvailable={false}
          containerStyle={styles.input}
        />
        <Text heading={3}>Preview:</Text>
        <SignaturePreview signature={signature} />
        <RaisedButton
          title={buttonText}
          onPress={onCreate}
          disabled={isLoading || text === ''}
          containerStyle={styles.button}
        />
      </ScrollView>
      {isLoading && <Spinner style={StyleSheet.absoluteFill} />}
    </View>
  </Modal>
);

const styles = StyleSheet.create({
  area: {padding: 8},
  content: {gap: 14},
  input: {width: 300, maxWidth: '100%'},
  button: {marginTop: 4},
});
