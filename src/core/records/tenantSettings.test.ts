import {type TenantSettings, tenantSettingsMapper} from './tenantSettings';

const titles = {
  formsTitle: 'Forms',
  formTitle: 'Form',
  trainingMaterialsTitle: 'Training materials',
  trainingMaterialTitle: 'Training material',
};

it.each<{name: string; settings: Record<string, unknown>; expected: Partial<TenantSettings>}>([
  {
    name: 'a tenant that sets nothing',
    settings: {formsTitle: '', isChatEnabled: null},
    expected: {...titles, isChatEnabled: false, isMfaEnabled: false, tenantName: '', bannerUrl: ''},
  },
  {
    name: 'titles of its own',
    settings: {formsTitle: 'Checklists', trainingMaterialsTitle: 'Studies'},
    expected: {
      formsTitle: 'Checklists',
      formTitle: 'Checklist',
      trainingMaterialsTitle: 'Studies',
      trainingMaterialTitle: 'Study',
    },
  },
  {
    name: 'features by the names of the service',
    settings: {showMenuAI: true, showReminders: 1, mobileLogoUrl: '', logoUrl: '/logo.png'},
    expected: {
      isAiAvailable: true,
      showMenuAI: true,
      isRemindersEnabled: true,
      bannerUrl: '/logo.png',
    },
  },
])('$name', ({settings, expected}) => {
  const mapped = tenantSettingsMapper(settings);
  expect(mapped).toMatchObject(expected);
  expect(Object.keys(mapped)).toHaveLength(47);
});
