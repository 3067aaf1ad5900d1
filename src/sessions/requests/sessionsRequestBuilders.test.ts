import {sessionsRequestBuilders as requests} from './sessionsRequestBuilders';

const filteringOf = ({params}: {params: {searchQuery: string}}) =>
  JSON.parse(params.searchQuery).Filtering;

it('searches among all sessions unless told whose and with whom', () => {
  const search = requests.getSessionListWithFilteringRequest;
  expect(search({searchSessionText: 'roof'}).params).toMatchObject({pageNumber: 1, pageSize: 10});
  expect(filteringOf(search({searchSessionText: 'roof'}))).toEqual({GeneralFilter: 'roof'});
  expect(filteringOf(search({currentUserId: 7, participantIds: null}))).toEqual({
    GeneralFilter: '',
    OwnerId: 7,
    ParticipantIds: null,
  });
});

it('asks for the rows of a table as told, 0 included', () => {
  const table = {contentId: 5, tabId: 6};
  expect(requests.getContentMetadataRequest(table).params).toEqual({skip: 0, take: 100});
  expect(requests.getContentMetadataRequest({...table, take: 0}).params.take).toBe(0);
});
