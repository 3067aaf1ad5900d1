export {AppHeaderComponent as AppHeader} from './AppHeaderComponent';
export {HasTenantSettings} from './HasTenantSettings';
export {HeaderAvatarContainer as HeaderAvatar} from './HeaderAvatarContainer';
export {default} from './HeaderComponent';
export {HeaderSettingsControl} from './HeaderSettingsControl';
export {SessionHeaderContainer as SessionHeader} from './SessionHeaderContainer';
