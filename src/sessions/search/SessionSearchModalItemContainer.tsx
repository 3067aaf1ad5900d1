import type {SessionListEntry} from '../state/sessionListRecords';
import {useOpenSession} from '../useOpenSession';
import {SessionSearchModalItem} from './SessionSearchModalItem';

type SessionSearchModalItemContainerProps = {
  session: SessionListEntry;
  /** Of the material-community set. */
  iconButtonName?: string;
  /** Without it the row has no button. */
  onButtonPress?: (session: SessionListEntry) => void;
};

export const SessionSearchModalItemContainer = (props: SessionSearchModalItemContainerProps) => {
  const {openSession} = useOpenSession();
  return <SessionSearchModalItem {...props} onPress={openSession} />;
};
