import {type RouteName, routes} from '@/core/navigation/routes';
import type {TenantSettings} from '@/core/records/tenantSettings';

type SessionTab = {
  route: RouteName;
  icon: string;
  /** For those who don't see the icon. */
  label: (settings: Partial<TenantSettings>) => string;
  isPresent?: (settings: Partial<TenantSettings>) => unknown;
};

const sessionTabs: SessionTab[] = [
  {
    route: routes.TrackingMap,
    icon: 'map-marker',
    label: () => 'Tracking',
    isPresent: settings => settings.isUserMapEnabled,
  },
  {route: routes.Users, icon: 'account-multiple', label: () => 'Users'},
  {
    route: routes.Forms,
    icon: 'clipboard-text',
    label: ({formsTitle}) => formsTitle || 'Forms',
  },
  {route: routes.Pages, icon: 'image', label: () => 'Media'},
  {
    route: routes.Chat,
    icon: 'message-text',
    label: () => 'Chat',
    isPresent: settings => settings.isChatEnabled,
  },
  {
    route: routes.SessionTariningMaterials,
    icon: 'school',
    label: ({trainingMaterialsTitle}) => trainingMaterialsTitle || 'Training materials',
    isPresent: settings => settings.isTrainingMaterialsEnabled,
  },
  {
    route: routes.ContentMetadata,
    icon: 'table',
    label: () => 'Metadata',
    isPresent: settings => settings.isContentMetadataEnabled,
  },
  {route: routes.SessionSettings, icon: 'cog', label: () => 'Settings'},
];

/** The tabs that a session has in this tenant, in their order. */
export const getSessionTabs = (settings: Partial<TenantSettings>) =>
  sessionTabs
    .filter(({isPresent}) => !isPresent || isPresent(settings))
    .map(({route, icon, label}) => ({route, icon, label: label(settings)}));

export const getFirstTab = (settings: Partial<TenantSettings>) =>
  settings.isUserMapEnabled ? routes.TrackingMap : routes.Forms;
