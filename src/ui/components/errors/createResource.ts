export type Resource<Data> = {read(): Data};

type State<Data> =
  {status: 'pending'} | {status: 'done'; data: Data} | {status: 'failed'; error: unknown};

/**
 * Makes a result that is still to come readable while a screen is drawn: until it is there, the
 * surrounding `Suspense` shows its placeholder; a failure goes to the surrounding error boundary.
 * To load again, make a new resource.
 */
export const createResource = <Data>(result: Promise<Data>): Resource<Data> => {
  let state: State<Data> = {status: 'pending'};
  result.then(
    data => {
      state = {status: 'done', data};
    },
    error => {
      state = {status: 'failed', error};
    },
  );
  return {
    read() {
      if (state.status === 'failed') {
        throw state.error;
      }
      if (state.status === 'pending') {
        throw result;
      }
      return state.data;
    },
  };
};
