import {StyleSheet} from 'react-native';
import {defaultErrorColor} from './inputColors';

export const styles = StyleSheet.create({
  frame: {minHeight: 44, borderWidth: 1, borderRadius: 5},
  pressed: {backgroundColor: 'rgba(0,0,0,0.05)'},
  innerFrame: {
    flexGrow: 1,
    flexDirection: 'row',
    alignItems: 'center',
    borderWidth: 1,
    borderRadius: 4,
  },
  content: {flex: 1, paddingHorizontal: 10},
  leftIcon: {marginLeft: 10},
  rightIcon: {marginRight: 10},
  label: {
    position: 'absolute',
    zIndex: 1,
    top: 0,
    left: 7,
    maxWidth: '92%',
    transform: [{translateY: '-50%'}],
    paddingHorizontal: 4,
    fontSize: 12,
    backgroundColor: 'hsla(0, 0%, 100%, 1)',
    pointerEvents: 'none',
  },
  error: {
    minHeight: 14,
    marginTop: 2,
    fontSize: 12,
    textAlign: 'left',
    color: defaultErrorColor,
  },
});
