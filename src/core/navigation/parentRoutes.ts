import {type RouteName, routes} from './routes';

/** What lies directly inside which screen. */
const children = {
  [routes.Auth]: [
    routes.Home,
    routes.LoginWithInvite,
    routes.ConfigurationSettings,
    routes.TenantList,
  ],
  [routes.ConfigurationSettings]: [
    routes.GeneralSettings,
    routes.ApiSettings,
    routes.VideobridgeSettings,
    routes.IdentityServerSettings,
    routes.Storybook,
    routes.ForceUpdatePreview,
  ],
  [routes.App]: [
    routes.AppOutsideSession,
    routes.OpenMedia,
    routes.Session,
    routes.AppPrerequisites,
    routes.SwitchTenant,
    routes.AppSettings,
  ],
  [routes.AppPrerequisites]: [routes.ForceUpdate, routes.PrivacyPolicy],
  [routes.AppOutsideSession]: [
    routes.AppTabs,
    routes.UserSettings,
    routes.Notifications,
    routes.Calendar,
    routes.TrainingMaterialsTile,
    routes.TenantSessions,
  ],
  [routes.AppTabs]: [routes.Tiles, routes.Sessions, routes.Health, routes.NearestHospitals],
  [routes.Tiles]: [
    routes.TileList,
    routes.ChatListTile,
    routes.FormListTile,
    routes.SelectChat,
    routes.MediaListTile,
  ],
  [routes.SelectChat]: [routes.SelectChatUserList, routes.SelectChatSessionList],
  [routes.Health]: [routes.HealthDataList, routes.HealthDataChart],
  [routes.Calendar]: [
    routes.MainCalendar,
    routes.CreateCalendarEvent,
    routes.CalendarSelectedEvent,
  ],
  [routes.UserSettings]: [
    routes.UserSettingsMenu,
    routes.UserProfile,
    routes.UserSettingsManageIdentityServerAccount,
  ],
  [routes.TenantSessions]: [routes.TenantSessionsSearch, routes.TenantSessionInfo],
  [routes.Session]: [
    routes.MainSessionPage,
    routes.SelectedPageModal,
    routes.QuestionInfoMedia,
    routes.SessionLidar,
    routes.SessionPreCall,
  ],
  [routes.MainSessionPage]: [routes.SessionTabs, routes.SessionCall],
  [routes.SessionTabs]: [
    routes.TrackingMap,
    routes.Users,
    routes.Forms,
    routes.Pages,
    routes.Chat,
    routes.SessionTariningMaterials,
    routes.ContentMetadata,
    routes.SessionSettings,
  ],
  [routes.Users]: [routes.UsersList, routes.UserHealthData, routes.UserHealthDataChart],
  [routes.Forms]: [
    routes.FormList,
    routes.FormAttach,
    routes.SelectedForm,
    routes.SelectedQuestion,
    routes.QuestionInfo,
    routes.FormWithAnswers,
    routes.AnswersListByFormControl,
    routes.DiscussAnswer,
    routes.FormRecords,
    routes.FormRecordAnswers,
  ],
  [routes.Pages]: [
    routes.PageList,
    routes.FormAnswersByPage,
    routes.DiscussAnswerByPage,
    routes.DiscussPage,
    routes.InfoPage,
  ],
  [routes.SessionTariningMaterials]: [
    routes.SessionTariningMaterialsList,
    routes.AttachSessionTariningMaterials,
  ],
} satisfies Partial<Record<RouteName, RouteName[]>>;

/** For navigators that show their screens alike: one more is one more line above. */
export const getChildRoutes = (parent: keyof typeof children): RouteName[] => children[parent];

const parents = new Map<string, RouteName | (() => RouteName)>();
for (const [parent, names] of Object.entries(children)) {
  for (const name of names) {
    parents.set(name, parent as RouteName);
  }
}

/** The screen that holds a route, whether or not it is mounted. The four worlds have none. */
export const getParentRoute = (name: string): RouteName | undefined => {
  const parent = parents.get(name);
  return typeof parent === 'function' ? parent() : parent;
};

/** For a screen that moves with the tenant's settings: asked anew at each navigation. */
export const placeRoute = (name: RouteName, getParent: () => RouteName) => {
  parents.set(name, getParent);
};
