import {useState} from 'react';
import {logout} from '@/core/actions/loginActions';
import {useAppDispatch, useAppSelector} from '@/core/store/hooks';
import {useLosingWorkGuard} from '@/ui/hooks/useLosingWorkGuard';
import {acceptPrivacyPolicyRequest} from '../appPrerequisitesActions';
import {isAcceptingPrivacyPolicySelector} from '../appPrerequisitesSelectors';
import {PrivacyPolicyView} from './PrivacyPolicyView';
import {usePrivacyPolicies} from './usePrivacyPolicies';

export const PrivacyPolicyContainer = () => {
  const dispatch = useAppDispatch();
  const askBeforeLosingWork = useLosingWorkGuard();
  const isAccepting = useAppSelector(isAcceptingPrivacyPolicySelector);
  const policies = usePrivacyPolicies();
  const [position, setPosition] = useState(0);

  const accept = () => {
    const privacyPolicyIds = policies
      .filter(({isAccepted}) => !isAccepted)
      .map(({privacyPolicyId}) => privacyPolicyId);
    dispatch(acceptPrivacyPolicyRequest({privacyPolicyIds}));
  };

  return (
    <PrivacyPolicyView
      policy={policies[position]}
      isLoading={policies.length === 0}
      isAccepting={isAccepting}
      onNext={() => setPosition(position + 1)}
      onPrevious={() => setPosition(position - 1)}
      onAccept={accept}
      onDeny={() => askBeforeLosingWork(() => dispatch(logout()))}
    />
  );
};
