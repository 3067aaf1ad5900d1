import {deleteSessionFolder, updateSessionFolder} from '@/core/actions/folderActions';
import {selectPage, setControl, submitMediaFolder} from '@/core/actions/formActions';
import {removeContentPageFromState} from '@/core/actions/pageActions';
import type {FormControl} from '@/core/records/form';
import {folderMapper} from '@/core/records/mediaFolder';
import {mainGallery, selectedQuestionReducer} from './selectedQuestionReducer';

const floor = {Id: 4, Name: 'Floor 1', ParentId: null, DocumentId: 9, UserId: 11};
const chosen = [submitMediaFolder(folderMapper(floor)), selectPage({pageId: 40})].reduce(
  selectedQuestionReducer,
  undefined,
);

it.each([
  {what: 'another page goes', action: removeContentPageFromState(41), page: 40, folder: 'Floor 1'},
  {what: 'the chosen page goes', action: removeContentPageFromState(40), folder: 'Floor 1'},
  {what: 'another folder goes', action: deleteSessionFolder(5), page: 40, folder: 'Floor 1'},
  {
    what: 'the chosen folder goes',
    action: deleteSessionFolder(4),
    page: 40,
    folder: 'Main Gallery',
  },
  {
    what: 'the chosen folder is renamed',
    action: updateSessionFolder({...floor, Name: 'Cellar'}),
    page: 40,
    folder: 'Cellar',
  },
  {
    what: 'the next question opens',
    action: setControl({control: {} as FormControl, contentFormId: 1, selectedTabs: []}),
    page: 40,
    folder: mainGallery.name,
  },
])('keeps a page and a folder that are there: $what', ({action, page = null, folder}) => {
  const {selectedPageId, selectedQuestionFolder} = selectedQuestionReducer(chosen, action);
  expect({page: selectedPageId, folder: selectedQuestionFolder.name}).toEqual({page, folder});
});
