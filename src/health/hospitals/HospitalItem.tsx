import {StyleSheet} from 'react-native';
import {Touchable} from '@/ui/components/buttons/Touchable';
import AvatarWithInitials from '@/ui/components/display/AvatarWithInitials';
import Icon from '@/ui/components/display/Icon';
import Text from '@/ui/components/display/Text';
import {BaseListItem} from '@/ui/components/sheets';
import {toInk} from '@/ui/theme/contrast';
import {useTheme} from '@/ui/theme/useTheme';
import type {Hospital} from './hospital';

type LinkLineProps = {icon: string; text: string; onPress: () => void};

const LinkLine = ({icon, text, onPress}: LinkLineProps) => {
  const color = toInk(useTheme().colors.primary);
  return (
    <Touchable role="link" accessibilityLabel={text} onPress={onPress} style={styles.link}>
      <Icon type="material-community" name={icon} size={18} color={color} />
      <Text style={[styles.linkText, {color}]}>{text}</Text>
    </Touchable>
  );
};

type HospitalItemProps = {hospital: Hospital; onCall: () => void; onShowRoute: () => void};

export const HospitalItem = ({hospital, onCall, onShowRoute}: HospitalItemProps) => {
  const {name, address, phoneNumber, photoUrl} = hospital;
  return (
    <BaseListItem bottomDivider containerStyle={styles.row}>
      <AvatarWithInitials
        size={72}
        isRounded={false}
        isDecoration
        icon={{type: 'material-community', name: 'hospital-building'}}
        source={{uri: photoUrl}}
      />
      <BaseListItem.Content>
        <BaseListItem.Title>{name}</BaseListItem.Title>
        {phoneNumber && <LinkLine icon="phone" text={phoneNumber} onPress={onCall} />}
        <LinkLine icon="map-marker" text={address} onPress={onShowRoute} />
      </BaseListItem.Content>
    </BaseListItem>
  );
};

const styles = StyleSheet.create({
  row: {alignItems: 'flex-start'},
  link: {minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 6},
  linkText: {flexShrink: 1},
});
