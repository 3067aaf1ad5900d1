import {render} from '@testing-library/react-native';
import {Profiler} from 'react';
import {Text} from 'react-native';
import {FoldersSection} from './FoldersSection';
import type {Folder} from './folder';

jest.mock('@/core/services', () => ({}));
jest.mock('@/core/logging/log', () => ({log: jest.fn()}));

it('draws what the screen shows first, and nothing again that stays as it is', () => {
  const folders = Array.from(
    {length: 300},
    (_, id): Folder => ({id, name: 'Roof', isFolder: true}),
  );
  const renderFolder = jest.fn(({id, name}: Folder) => <Text key={id}>{name}</Text>);
  const drawn: number[] = [];
  const section = () => (
    <Profiler id="folders" onRender={() => drawn.push(renderFolder.mock.calls.length)}>
      <FoldersSection isOpen folders={folders} toggle={() => {}} renderFolder={renderFolder} />
    </Profiler>
  );
  const {rerender, getAllByText} = render(section());
  expect(drawn[0]).toBeLessThan(50);
  expect(getAllByText('Roof')).toHaveLength(300);
  renderFolder.mockClear();
  rerender(section());
  expect(renderFolder).not.toHaveBeenCalled();
});
