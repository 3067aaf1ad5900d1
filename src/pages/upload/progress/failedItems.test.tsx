import {render, screen} from '@testing-library/react-native';
import {Provider} from 'react-redux';
import {addContentPageToState, updatePageThumbnail} from '@/core/actions/pageActions';
import type {ServerPage} from '@/core/records/page';
import {pageMapper} from '@/core/records/pageMapper';
import {startStore} from '@/testing/startStore';
import {FailedToUploadAnswerItem} from './failedItems';

jest.mock('@/platform/image', () => ({ImageElement: 'ImageElement'}));

it('shows the photo of an answer, which had no small picture when it had just gone up', () => {
  const store = startStore();
  const page = {Id: 40, ContentType: 10, Owner: {Id: 7}} as ServerPage;
  const thumbnailUrl = 'https://media.example/small.jpg';
  store.dispatch(addContentPageToState(page));
  store.dispatch(updatePageThumbnail({pageId: 40, thumbnailUrl}));
  render(
    <Provider store={store}>
      <FailedToUploadAnswerItem formName="Gutter" label="Clear?" page={pageMapper(page)} />
    </Provider>,
  );
  expect(JSON.stringify(screen.toJSON())).toContain(thumbnailUrl);
});
