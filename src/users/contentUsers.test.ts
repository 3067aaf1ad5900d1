import {jitsiParticipantLeft} from '@/core/actions/conferenceActions';
import * as actions from '@/core/actions/userActions';
import {DEVICE_TYPE} from '@/core/hub/participantDevice';
import type {ContentUser} from '@/core/records/contentUser';
import {currentContentUsersReducer as reduce} from './currentContentUsersReducer';

const ann: ContentUser = {Id: 1, Name: 'Ann', Role: 1, IsOwner: true};
const ben: ContentUser = {Id: 2, Name: 'Ben', Role: 0, IsOwner: false};
const phone = {batteryLevel: 40, zoom: 120, maxZoom: 800, flash: true, isMobile: true};

it('a new list keeps what is known of the phones of those who stay', () => {
  const state = [ann, {...ben, ...phone}];
  expect(reduce(state, actions.setContentUsers([{...ben, Role: 4}]))).toEqual([
    {...ben, Role: 4, ...phone},
  ]);
});

it('who comes back is there once', () => {
  const left = reduce([ann, ben], actions.removeContentUserSignalr({userId: 2}));
  expect(left[1]).toEqual({...ben, IsDeleted: true});
  expect(reduce(left, actions.addContentUser(ben))).toEqual([ann, ben]);
});

it('the phone is known while its user is in the call', () => {
  const inCall = [ann, {...ben, ...phone}];
  const participant = {id: '2-a', vorlanUserId: 2};
  expect(reduce(inCall, jitsiParticipantLeft({participant}))[1]).toEqual({
    ...ben,
    batteryLevel: 40,
    zoom: null,
    maxZoom: null,
    flash: null,
    isMobile: null,
  });
  const browser = {userId: 2, deviceType: DEVICE_TYPE.WEB, value: false};
  expect(reduce(inCall, actions.setMobileUser(browser))).toBe(inCall);
});
