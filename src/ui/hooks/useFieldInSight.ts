import {type RefObject, useEffect} from 'react';
import {
  Keyboard,
  Platform,
  type ScrollViewInstance,
  TextInput,
  type ViewInstance,
} from 'react-native';

const ROOM_BELOW = 16;

/**
 * Scrolls the field that the user types in out from under an iPhone's keyboard. Android does so by
 * itself. `content` is the view that holds all that the list scrolls.
 */
export const useFieldInSight = (
  list: RefObject<ScrollViewInstance | null>,
  content: RefObject<ViewInstance | null>,
) => {
  useEffect(() => {
    if (Platform.OS !== 'ios') {
      return;
    }
    const listener = Keyboard.addListener('keyboardDidShow', () => {
      const field = TextInput.State.currentlyFocusedInput();
      if (!field || !content.current) {
        return;
      }
      // Fields of other screens don't lie in the content, and aren't measured.
      field.measureLayout(content.current, (_x, fieldTop, _width, fieldHeight) => {
        content.current?.measureInWindow((_, contentTop) => {
          list.current?.measureInWindow((_left, listTop, _listWidth, listHeight) => {
            const end = fieldTop + fieldHeight + ROOM_BELOW - listHeight;
            if (end > listTop - contentTop) {
              list.current?.scrollTo({y: end});
            }
          });
        });
      });
    });
    return () => listener.remove();
  }, [list, content]);
};
