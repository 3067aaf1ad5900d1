import {act, renderHook} from '@testing-library/react-native';
import {type LayoutChangeEvent, useWindowDimensions} from 'react-native';
import {followWindow} from '.';

it('a turned iPad draws its screens anew', () => {
  const {result} = renderHook(useWindowDimensions);
  const layout = {x: 0, y: 0, width: 1180, height: 820};
  act(() => followWindow({nativeEvent: {layout}} as LayoutChangeEvent));
  expect(result.current).toMatchObject({width: 1180, height: 820, fontScale: 2});
});
