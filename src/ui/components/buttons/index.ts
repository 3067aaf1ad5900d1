export {AnimatedButton, type AnimatedButtonForwardingHandler} from './AnimatedButton';
export {AlertHostButton} from './alertHost/AlertHostButton';
export {useAlertHost} from './alertHost/useAlertHost';
export {FilterButton, filterButtonStyles} from './FilterButton';
export {MapButton} from './MapButton';
export {
  CleanIconButton,
  ClearButton,
  OutlineButton,
  RaisedButton,
  RoundButton,
} from './plainButtons';
export {TextTabs} from './TextTabs';
export {TitleAddButton} from './TitleAddButton';
export {useCornerButton} from './useCornerButton';
