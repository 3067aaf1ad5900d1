import {StyleSheet, View} from 'react-native';
import {CleanIconButton} from '@/ui/components/buttons';
import {Touchable} from '@/ui/components/buttons/Touchable';
import AvatarWithInitials from '@/ui/components/display/AvatarWithInitials';
import Icon from '@/ui/components/display/Icon';
import Text from '@/ui/components/display/Text';
import {palette} from '@/ui/theme/palette';
import {toInk} from '@/ui/theme/tenantColor';
import {useTheme} from '@/ui/theme/useTheme';
import type {SessionListEntry} from '../sessionListRecords';

type SessionSearchModalItemProps = {
  session: SessionListEntry;
  onPress: (session: SessionListEntry) => void;
  iconButtonName?: string;
  onButtonPress?: (session: SessionListEntry) => void;
};

const SMALL_ICON = {type: 'material-community', size: 18, color: palette.inactive} as const;

export const SessionSearchModalItem = ({
  session,
  onPress,
  iconButtonName,
  onButtonPress,
}: SessionSearchModalItemProps) => {
  const {primary} = useTheme().colors;
  const {description, owner, thumbnailUrl, usersCount} = session;
  return (
    <View style={styles.row}>
      <Touchable
        style={styles.session}
        onPress={() => onPress(session)}
        accessibilityLabel={description}
      >
        <AvatarWithInitials
          size="large"
          isRounded={false}
          title={owner.name}
          source={{uri: thumbnailUrl}}
          isDeletedAvatar={owner.isAccountDeleted}
          overlayContainerStyle={styles.picture}
        />
        <View style={styles.facts}>
          <Text heading={4} numberOfLines={2}>
            {description}
          </Text>
          <View style={styles.fact}>
            <Icon {...SMALL_ICON} name="star" />
            <Text numberOfLines={1} style={styles.owner}>
              {owner.name}
            </Text>
          </View>
          <View style={styles.fact}>
            <Icon {...SMALL_ICON} name="account-multiple" />
            <Text>{usersCount}</Text>
          </View>
        </View>
      </Touchable>
      {onButtonPress && iconButtonName && (
        <CleanIconButton
          icon={{type: 'material-community', name: iconButtonName, color: toInk(primary)}}
          onPress={() => onButtonPress(session)}
          accessibilityLabel={`${iconButtonName === 'close' ? 'Remove' : 'Choose'} ${description}`}
        />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', paddingRight: 12},
  session: {flex: 1, flexDirection: 'row', gap: 12, paddingVertical: 8, paddingLeft: 12},
  picture: {borderRadius: 4},
  facts: {flex: 1, justifyContent: 'center', gap: 4},
  fact: {flexDirection: 'row', alignItems: 'center', gap: 6},
  owner: {flexShrink: 1},
});
