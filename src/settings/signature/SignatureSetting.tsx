/*
 * Shows the signature entry and the modal with the present signature. Visibility and actions
 * belong to the parent; this part only reports presses and the moment when the modal has gone.
 */
import {StyleSheet, View} from 'react-native';
import {RaisedButton} from '@/ui/components/buttons';
import {SignaturePreview} from '@/ui/components/display/SignaturePreview';
import {Modal} from '@/ui/components/sheets';
import {signatureCardStyle} from '@/users/signature/signatureCardStyle';
import {MenuGroup, MenuItem} from '../userSettings/MenuGroup';

type SignatureSettingProps = {
  /** The user's signature as an SVG document, if there is one. */
  signature?: string;
  /**
   * Blocks the entry and the Replace button alike, so a modal that was already open can't start a
   * replacement either.
   */
  isDisabled: boolean;
  isViewVisible: boolean;
  onPress: () => void;
  onReplace: () => void;
  /**
   * Serves both the back button and a press beside the card, and asks only for closing.
   */
  onClose: () => void;
  /**
   * Comes after the hiding, later than onClose. Work that needs the modal gone belongs here.
   */
  onHidden: () => void;
};

export const SignatureSetting = ({
  signature,
  isDisabled,
  isViewVisible,
  onPress,
  onReplace,
  onClose,
  onHidden,
}: SignatureSettingProps) => (
  <>
    <MenuGroup>
      <MenuItem
        settingName={signature ? 'Signature' : 'Create Signature'}
        iconName="signature"
        isDisabled={isDisabled}
        onPress={onPress}
      />
    </MenuGroup>
    <Modal
      aria-label="Signature"
      isVisible={isViewVisible}
      onBackButtonPress={onClose}
      onBackdropPress={onClose}
      onModalHide={onHidden}
      style={styles.area}
    >
      <View style={[signatureCardStyle, styles.card]}>
        {signature && <SignaturePreview signature={signature} />}
        <RaisedButton title="Replace" onPress={onReplace} disabled={isDisabled} />
      </View>
    </Modal>
  </>
);

const styles = StyleSheet.create({
  area: {padding: 8},
  card: {gap: 14},
});
