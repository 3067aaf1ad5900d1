import {Fragment} from 'react';
import {Text as PlainText, type StyleProp, type TextStyle} from 'react-native';
import {addNotification} from '@/core/actions/noticeActions';
import {useAppDispatch} from '@/core/store/hooks';
import {clipboard} from '@/platform/clipboard';
import {links} from '@/platform/links';
import {LongPressText} from '@/platform/longPressText';
import Text from '../display/Text';
import {getElementsArray, getLinkAddress, type TextElement} from './getElementsArray';
import {hyperlinkTextStyles} from './hyperlinkTextStyles';

const openLink = (link: TextElement) => {
  links.open(getLinkAddress(link)).catch(error => console.warn(error));
};

type HyperlinkTextProps = {
  text: string;
  /** Of every piece, links included. */
  textStyle?: StyleProp<TextStyle>;
  textContainerStyle?: StyleProp<TextStyle>;
};

/** A text whose addresses and phone numbers open at a tap; a long press copies them. */
export const HyperlinkText = ({text, textStyle, textContainerStyle}: HyperlinkTextProps) => {
  const dispatch = useAppDispatch();

  const copyLink = async (link: TextElement) => {
    await clipboard.copy(link.text);
    dispatch(addNotification({text: 'Message is copied'}));
  };

  return (
    <Text style={textContainerStyle}>
      {getElementsArray(text).map((element, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the pieces have no identity but their place
        <Fragment key={index}>
          {element.kind === 'text' ? (
            // Looks as the whole text does, like the links beside it.
            element.text && <PlainText style={textStyle}>{element.text}</PlainText>
          ) : (
            <LongPressText
              role="link"
              style={[textStyle, hyperlinkTextStyles.linkText]}
              onPress={() => openLink(element)}
              onLongPress={() => copyLink(element)}
            >
              {element.text}
            </LongPressText>
          )}
        </Fragment>
      ))}
    </Text>
  );
};
