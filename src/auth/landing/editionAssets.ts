import type {BundledPicture} from '@/platform/image/types';

type ByAppId<Value> = Record<string, Value> & {default: Value};

const getAppAsset = <Value>(table: ByAppId<Value>, appId = 'default'): Value =>
  table[appId] ?? table.default;

const quilloraLanding = require('../../../assets/com.vorlan.react/landing.png');
const landingImages: ByAppId<BundledPicture> = {
  'com.pexar.view': require('../../../assets/com.pexar.view/landing.png'),
  'com.vorlan.react': quilloraLanding,
  'com.vorlan.quillora.health': require('../../../assets/com.vorlan.quillora.health/landing.png'),
  default: quilloraLanding,
};

const quilloraLogo = require('../../../assets/com.vorlan.react/logo.png');
const logoImages: ByAppId<BundledPicture> = {
  'com.pexar.view': require('../../../assets/com.pexar.view/logo.png'),
  'com.vorlan.react': quilloraLogo,
  'com.vorlan.quillora.health': require('../../../assets/com.vorlan.quillora.health/logo.png'),
  default: quilloraLogo,
};

const quilloraDescription =
  'Quillora offers integrated technology, efficiency, interactivity, real-time actionable data, and team collaboration software for industrial inspection applications. Pexar brings the power of intelligent information and AI to your frontline operations.';
const descriptions: ByAppId<string> = {
  'com.pexar.view':
    'RazodOrod® offers integrated technology, efficiency, interactivity, real-time actionable data, and team collaboration software for industrial inspection applications. Pexar brings the power of intelligent information and AI to your frontline operations.',
  'com.vorlan.react': quilloraDescription,
  'com.vorlan.quillora.health':
    'Quillora Health is a remote care platform that helps hospital improve patient outcomes, reduce costs, and improve the patient care experience through live collaboration and remote monitoring.',
  default: quilloraDescription,
};

export const getAppLandingImage = (appId?: string) => getAppAsset(landingImages, appId);
export const getAppLogoImage = (appId?: string) => getAppAsset(logoImages, appId);
export const getAppDescription = (appId?: string) => getAppAsset(descriptions, appId);
