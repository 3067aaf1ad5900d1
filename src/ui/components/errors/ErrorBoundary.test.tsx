/*
 * Checks the two ways out of a caught failure: a retry by button and a retry by coming back to a
 * screen. The first test runs `useResource`, `Suspense` and `ErrorBoundary` together; the second
 * replaces the navigation with a stub that hands over its listener.
 */
import {NavigationContext} from '@react-navigation/native';
import {act, fireEvent, render, screen} from '@testing-library/react-native';
import {Suspense} from 'react';
import {Text} from 'react-native';
import {createOfflineTestStore} from '@/testing/createOfflineTestStore';
import {
  ErrorBoundary,
  ErrorMessageWithRetry,
  type Resource,
  useResource,
  withErrorBoundary,
} from '.';

// React reports errors to `console.error` even when a boundary catches them, which would fill the
// test output.
beforeEach(() => jest.spyOn(console, 'error').mockImplementation());
afterEach(() => jest.restoreAllMocks());

const Count = ({resource}: {resource: Resource<number>}) => (
  <Text>{`${resource.read()} files`}</Text>
);

const Files = ({load}: {load: () => Promise<number>}) => {
  const {resource, reload} = useResource(load);
  return (
    <ErrorBoundary
      onRetry={reload}
      renderFallback={retry => <ErrorMessageWithRetry message="Not loaded" onRety={retry} />}
    >
      <Suspense fallback={<Text>Loading</Text>}>
        <Count resource={resource} />
      </Suspense>
    </ErrorBoundary>
  );
};

it('shows the failure of a load, and what a second one brings, be it nothing', async () => {
  // The first load fails and later ones give 0. As 0 is falsy, the test also proves that a result
  // is recognised by its status and not by its value.
  const load = jest.fn().mockRejectedValueOnce(new Error('500')).mockResolvedValue(0);
  render(<Files load={load} />, {wrapper: createOfflineTestStore().wrapper});
  expect(screen.getByText('Loading')).toBeTruthy();
  // Lets the rejected promise settle and React draw again.
  await act(async () => {});
  expect(screen.getByText('Not loaded')).toBeTruthy();
  await act(async () => fireEvent.press(screen.getByRole('button', {name: 'Retry'})));
  expect(screen.getByText('0 files')).toBeTruthy();
});

it('tries a screen again when the user comes back to it', () => {
  let comeBack = () => {};
  const navigation = {
    addListener: (_: string, listener: () => void) => {
      comeBack = listener;
      return () => {};
    },
  };
  let isBroken = true;
  const Tab = withErrorBoundary(() => {
    if (isBroken) {
      throw new Error('No name');
    }
    return <Text>Sessions</Text>;
  });
  const {wrapper: Wrapper} = createOfflineTestStore();
  render(
    <NavigationContext value={navigation as never}>
      <Tab />
    </NavigationContext>,
    {wrapper: Wrapper},
  );
  expect(screen.getByText('return to the previous page.')).toBeTruthy();
  // Must come before `comeBack`, which draws `Tab` again at once: still broken, it would only be
  // caught once more.
  isBroken = false;
  act(() => comeBack());
  expect(screen.getByText('Sessions')).toBeTruthy();
});
