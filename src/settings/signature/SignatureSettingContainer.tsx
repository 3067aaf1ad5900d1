/*
 * Decides between viewing and creating a signature and hands over from one modal to the other. A
 * press opens the view if there is a signature, otherwise the creation. Replace only remembers the
 * creation and closes the view; the creation opens once the view reports that it is hidden.
 */
import {userSelector} from '@/core/selectors/userSelectors';
import {useAppSelector} from '@/core/store/hooks';
import {useChosenAction} from '@/ui/components/sheets/actionSheetItems';
import {useOffline} from '@/ui/hooks/useOffline';
import {useToggle} from '@/ui/hooks/useToggle';
import {CreateSignatureByTextContainer} from '@/users/signature/CreateSignatureByTextContainer';
import {SignatureSetting} from './SignatureSetting';

export const SignatureSettingContainer = () => {
  // Undefined without a user or a signature; both lead to creation.
  const signature = useAppSelector(userSelector)?.Signature?.Value;
  const {isOfflineMode} = useOffline();
  // Two separate toggles, so the order of closing and opening has to be kept by the code below.
  const [isViewVisible, openView, closeView] = useToggle();
  const [isCreationVisible, openCreation, closeCreation] = useToggle();
  // A phone can't show the second modal while the first one is still going.
  const {choose, runChosen} = useChosenAction(closeView);

  return (
    <>
      <SignatureSetting
        signature={signature}
        isDisabled={isOfflineMode}
        isViewVisible={isViewVisible}
        onPress={() => (signature ? openView() : openCreation())}
        onReplace={() => choose(openCreation)}
        onClose={closeView}
        onHidden={runChosen}
      />
      <CreateSignatureByTextContainer isVisible={isCreationVisible} close={closeCreation} />
    </>
  );
};
