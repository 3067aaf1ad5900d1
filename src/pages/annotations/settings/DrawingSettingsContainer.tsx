import type {UnknownAction} from '@reduxjs/toolkit';
import {useEffect} from 'react';
import {LayoutAnimation} from 'react-native';
import {useAppDispatch, useAppSelector} from '@/core/store/hooks';
import * as actions from '../annotationActions';
import {
  colorSelector,
  drawingSelector,
  opacitySelector,
  settingsOpenSelector,
  sizeSelector,
} from '../drawingSelectors';
import {Settings} from './Settings';

type DrawingSettingsContainerProps = {
  isAnnotationsVisible: boolean;
  showAnnotations: () => void;
  changeAnnotationsVisibility: () => void;
};

export const DrawingSettingsContainer = ({
  isAnnotationsVisible,
  showAnnotations,
  changeAnnotationsVisibility,
}: DrawingSettingsContainerProps) => {
  const dispatch = useAppDispatch();
  const drawing = useAppSelector(drawingSelector);
  const open = useAppSelector(settingsOpenSelector);

  // The right to draw may be withdrawn, and nobody could lay down the pen without these controls.
  useEffect(
    () => () => {
      dispatch(actions.endDrawing());
    },
    [dispatch],
  );

  /** Controls come and go smoothly. */
  const change = (action: UnknownAction) => {
    LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
    dispatch(action);
  };

  const onPenClick = () => {
    if (drawing) {
      return change(actions.endDrawing());
    }
    // Nobody draws on what can't be seen.
    showAnnotations();
    change(actions.startDrawing());
  };

  const onEyeClick = () => {
    if (drawing) {
      change(actions.endDrawing());
    }
    changeAnnotationsVisibility();
  };

  return (
    <Settings
      drawing={drawing}
      open={open}
      color={useAppSelector(colorSelector)}
      opacity={useAppSelector(opacitySelector)}
      size={useAppSelector(sizeSelector)}
      isAnnotationsVisible={isAnnotationsVisible}
      onSettingClick={() => change(open ? actions.closeSettings() : actions.openSettings())}
      onPenClick={onPenClick}
      onEyeClick={onEyeClick}
      onChangeColor={color => dispatch(actions.setLineColor(color))}
      onChangeSize={size => dispatch(actions.setLineSize(size))}
      onChangeOpacity={opacity => dispatch(actions.setLineOpacity(opacity))}
    />
  );
};
