import {warn} from '@/core/logging/log';
import {links} from '@/platform/links';

const HELP_CENTRE =
  process.env.EXPO_PUBLIC_HELP_CENTRE || 'https://support.quillora.example/support/home';

export const openNeedHelp = () => {
  links.open(HELP_CENTRE).catch(error => warn(`The help centre can't be opened: ${error}`));
};
