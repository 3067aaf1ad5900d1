import {act, fireEvent, render, screen} from '@testing-library/react-native';
import type {SessionPage} from '@/core/records/page';
import {ImageElement} from '@/platform/image';
import {createOfflineTestStore} from '@/testing/createOfflineTestStore';
import {PagePreview} from './PagePreview';

it('asks again for a picture that is missing when the network is back, and only then', () => {
  const {setOffline, wrapper} = createOfflineTestStore({isOffline: true});
  const page = {pageId: 1, thumbnailUrl: 'https://files.example.com/roof.png'} as SessionPage;
  render(<PagePreview page={page} />, {wrapper});
  const picture = () => screen.UNSAFE_getByType(ImageElement);
  const failed = picture();
  act(() => void setOffline(false));
  const shown = picture();
  expect(shown).not.toBe(failed);
  fireEvent(shown, 'load');
  act(() => void setOffline(true));
  expect(picture()).toBe(shown);
});
