import {
  getTenantSettingsFailed,
  getTenantSettingsSuccess,
  logoutSuccess,
} from '@/core/actions/loginActions';
import type {AppConfig} from '@/core/config/appConfig';
import {setGlobalConfig} from '@/core/config/globalConfig';
import {readableOn, toInk} from './contrast';
import {generateColorByName} from './nameColor';
import {themeReducer} from './themeReducer';

const request = {tenantSubdomain: 'north'};
const colorAfter = (action: Parameters<typeof themeReducer>[1]) =>
  themeReducer(undefined, action).colors.primary;

beforeEach(() => setGlobalConfig({defaultThemeColor: '#1b4965'} as AppConfig));

it.each([
  [{mobilePrimaryColor: 'Red'}, 'rgb(255, 0, 0)'],
  [{mobilePrimaryColor: '', mainButtonColor: '#0089CF'}, 'rgb(0, 137, 207)'],
  [{mobilePrimaryColor: 'hwb(0 0% 0%)'}, 'rgb(255, 0, 0)'],
  [{mobilePrimaryColor: 'no colour', mainButtonColor: 'red'}, '#0089CF'],
  [{}, '#0089CF'],
])('wears the colour of the tenant settings %j', (data, color) => {
  const response = {status: 200, data};
  expect(colorAfter(getTenantSettingsSuccess({request, response}))).toBe(color);
});

it("wears the edition's colour without a tenant, and the tenant's through a poor network", () => {
  expect(colorAfter(logoutSuccess({keepIdentity: false}))).toBe('#1b4965');
  const response = {status: 200, data: {mobilePrimaryColor: 'red'}};
  const worn = themeReducer(undefined, getTenantSettingsSuccess({request, response}));
  expect(themeReducer(worn, getTenantSettingsFailed({request, error: new Error()}))).toBe(worn);
});

it.each([
  ['abc', '#0003C3ff'],
  ['Inspection Team', '#A8AF9Eff'],
  ['', '#000000ff'],
  ['z', '#000001ff'],
])('gives the name "%s" the colour %s', (name, color) => {
  expect(generateColorByName(name)).toBe(color);
});

it.each([
  {tenantColor: '#0089CF', onIt: '#fff', ink: '#0089CF'},
  {tenantColor: 'rgb(255, 255, 0)', onIt: '#1F2328', ink: 'rgb(151, 151, 0)'},
])('keeps writing on and in $tenantColor readable', ({tenantColor, onIt, ink}) => {
  expect(readableOn(tenantColor)).toBe(onIt);
  expect(toInk(tenantColor)).toBe(ink);
});
