import Color from 'color';
import {SvgXml} from 'react-native-svg';
import {useTheme} from '@/ui/theme/useTheme';
import {getBannerSvg} from './warningSvg';

/** Fills the box it is put in. Its accents take the tenant's colour. */
export const WarningImage = () => {
  const {primary} = useTheme().colors;
  const palePrimary = Color(primary).alpha(0.3).hsl().string();
  return <SvgXml xml={getBannerSvg(primary, palePrimary)} width="100%" height="100%" />;
};
