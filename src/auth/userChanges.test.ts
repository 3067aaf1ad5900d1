import {getUserRequest, getUserSuccess, updateUser} from '@/core/actions/loginActions';
import type {CurrentUser} from '@/core/records/currentUser';
import {startStore} from '@/testing/startStore';
import {userChangesSaga} from './userChangesSaga';

it('an answer that was on its way brings back nothing that the user has changed since', () => {
  const {dispatch, getState} = startStore({workflows: [userChangesSaga]});
  const user = {Id: 7, AvatarUrl: 'old', Signature: null} as CurrentUser;
  const Signature = {Value: '<svg/>'};
  const answer = (data: CurrentUser) =>
    dispatch(getUserSuccess({request: undefined, response: {status: 200, data}}));

  dispatch(getUserRequest());
  dispatch(updateUser({...user, Signature}));
  answer({...user, AvatarUrl: 'new'});
  expect(getState().currentUser).toMatchObject({AvatarUrl: 'new', Signature});

  dispatch(getUserRequest());
  answer(user);
  expect(getState().currentUser).toEqual(user);
});
