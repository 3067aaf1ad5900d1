import {type ReactNode, useState} from 'react';
import {ScrollView, type StyleProp, type ViewStyle} from 'react-native';
import {ActionSheetContext, useChosenAction} from './actionSheetItems';
import {Modal} from './Modal';
import {SheetPanel, SheetTitle} from './SheetPanel';

export type ActionSheetModalProps = {
  sheetHeaderTitle?: string;
  /** `ActionSheetModalItem` elements. */
  children?: ReactNode;
  isVisible: boolean;
  /** Asks the owner to clear `isVisible`. */
  closeActionSheetModal: () => void;
  isDisabled?: boolean;
  maxWidth?: number;
  panelStyle?: StyleProp<ViewStyle>;
};

/** A menu that slides up from the bottom edge; the screen decides when it shows. */
export const ActionSheetModal = ({
  sheetHeaderTitle,
  children,
  isVisible,
  closeActionSheetModal,
  isDisabled,
  maxWidth = 450,
  panelStyle,
}: ActionSheetModalProps) => {
  const {choose, runChosen} = useChosenAction(closeActionSheetModal);
  const [shownHeight, setShownHeight] = useState(0);
  const [wholeHeight, setWholeHeight] = useState(0);
  if (isDisabled) {
    return null;
  }
  return (
    <Modal
      aria-label={sheetHeaderTitle || 'Menu'}
      isVisible={isVisible}
      placement="bottom"
      onBackButtonPress={closeActionSheetModal}
      onBackdropPress={closeActionSheetModal}
      swipeDirection="down"
      // A finger on entries that scroll wants to scroll them, also back up.
      propagateSwipe={wholeHeight > shownHeight + 1}
      onSwipeComplete={closeActionSheetModal}
      onModalHide={runChosen}
      hideModalContentWhileAnimating
    >
      <SheetPanel maxWidth={maxWidth} style={panelStyle}>
        {sheetHeaderTitle ? <SheetTitle title={sheetHeaderTitle} /> : null}
        <ScrollView
          alwaysBounceVertical={false}
          onLayout={({nativeEvent}) => setShownHeight(nativeEvent.layout.height)}
          onContentSizeChange={(_, height) => setWholeHeight(height)}
        >
          <ActionSheetContext value={choose}>{children}</ActionSheetContext>
        </ScrollView>
      </SheetPanel>
    </Modal>
  );
};
