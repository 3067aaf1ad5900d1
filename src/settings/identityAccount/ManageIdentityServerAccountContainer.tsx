import {useState} from 'react';
import {authService} from '@/core/services';
import {ManageIdentityServerAccount} from './ManageIdentityServerAccount';

/** The account's own pages stand at the identity server. The app stays signed in throughout. */
const ManageIdentityServerAccountContainer = () => {
  const [isProcessing, setIsProcessing] = useState(false);

  const visit = async (call: () => Promise<void>) => {
    setIsProcessing(true);
    try {
      await call();
    } catch (error) {
      // Most often the user has closed the page: there is nothing to tell.
      console.warn(error);
    }
    setIsProcessing(false);
  };

  return (
    <ManageIdentityServerAccount
      isProcessing={isProcessing}
      onViewAccount={path => visit(() => authService.viewAccount(path))}
      onSignOutInBrowser={() => visit(() => authService.logoutFromIdentityServer())}
    />
  );
};

export default ManageIdentityServerAccountContainer;
