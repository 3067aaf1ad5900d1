import {Children, type ReactNode, useState} from 'react';
import Icon, {type IconProps} from '../display/Icon';
import {ActionSheetModal} from './ActionSheetModal';

export type ActionSheetProps = {
  sheetHeaderTitle?: string;
  /** `ActionSheetItem` elements. Without any the menu isn't offered at all. */
  children?: ReactNode;
  isDisabled?: boolean;
  /** Of the dots. */
  color?: string;
  isVertical?: boolean;
  /** Over the look of the dots. */
  iconProps?: Partial<IconProps>;
};

/** Three dots that open a menu of actions on one thing. */
export const ActionSheet = ({
  sheetHeaderTitle,
  children,
  isDisabled,
  color = '#757575',
  isVertical,
  iconProps,
}: ActionSheetProps) => {
  const [isVisible, setIsVisible] = useState(false);
  if (isDisabled || Children.toArray(children).length === 0) {
    return null;
  }
  return (
    <>
      <Icon
        name={isVertical ? 'dots-vertical' : 'dots-horizontal'}
        type="material-community"
        size={25}
        color={color}
        containerStyle={{margin: 5}}
        accessibilityLabel="Menu"
        onPress={() => setIsVisible(true)}
        {...iconProps}
      />
      <ActionSheetModal
        sheetHeaderTitle={sheetHeaderTitle}
        isVisible={isVisible}
        closeActionSheetModal={() => setIsVisible(false)}
        maxWidth={400}
        panelStyle={{minHeight: 200}}
      >
        {children}
      </ActionSheetModal>
    </>
  );
};
