import {StyleSheet} from 'react-native';
import {HyperlinkText} from '@/ui/components/html/HyperlinkText';
import {CoveringMessage} from './CoveringMessage';

type InfoMessagesProps = {messages: readonly string[]; onConfirm: () => void};

const InfoMessages = ({messages, onConfirm}: InfoMessagesProps) => (
  <CoveringMessage onConfirm={onConfirm}>
    {messages.map(message => (
      <HyperlinkText
        key={message}
        text={message}
        textStyle={styles.text}
        textContainerStyle={styles.message}
      />
    ))}
  </CoveringMessage>
);

const styles = StyleSheet.create({
  message: {paddingVertical: 5, textAlign: 'center'},
  text: {fontSize: 16, color: '#fff'},
});

export default InfoMessages;
