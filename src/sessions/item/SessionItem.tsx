import {StyleSheet, View} from 'react-native';
import {Touchable} from '@/ui/components/buttons/Touchable';
import AvatarWithInitials from '@/ui/components/display/AvatarWithInitials';
import Icon from '@/ui/components/display/Icon';
import MenuIcon from '@/ui/components/display/MenuIcon';
import Text from '@/ui/components/display/Text';
import {palette} from '@/ui/theme/palette';
import type {SessionListEntry} from '../sessionListRecords';

type SessionItemProps = {
  session: SessionListEntry;
  statusText?: string;
  /** Locked: it says why instead of how many take part. */
  blockedByAdmin: boolean;
  isSessionActionSheetAvailable: boolean;
  openSession: (session: SessionListEntry) => void;
  onOpenSessionActionSheet: (session: SessionListEntry) => void;
};

const PICTURE_SIZE = 80;

const Detail = ({icon, text}: {icon: string; text?: string | number}) => (
  <View style={styles.detail}>
    <Icon type="material-community" name={icon} size={16} color={palette.inactive} />
    <Text numberOfLines={1} style={styles.detailText}>
      {text}
    </Text>
  </View>
);

export const SessionItem = ({
  session,
  statusText,
  blockedByAdmin,
  isSessionActionSheetAvailable,
  openSession,
  onOpenSessionActionSheet,
}: SessionItemProps) => {
  const {description, owner, thumbnailUrl, usersCount} = session;
  const people = usersCount === 1 ? '1 person' : `${usersCount} people`;
  return (
    <View style={[styles.entry, blockedByAdmin && styles.blocked]}>
      <Touchable
        style={styles.session}
        onPress={() => openSession(session)}
        accessibilityLabel={[description, owner.name, blockedByAdmin ? statusText : people].join(
          ', ',
        )}
      >
        <AvatarWithInitials
          title={owner.name}
          source={{uri: thumbnailUrl}}
          isRounded={false}
          size={PICTURE_SIZE}
          isDeletedAvatar={owner.isAccountDeleted}
          color={blockedByAdmin && thumbnailUrl ? palette.inactive : undefined}
          containerStyle={styles.picture}
        />
        <View style={styles.texts}>
          <Text heading={3} numberOfLines={2}>
            {description}
          </Text>
          <Detail icon="star" text={owner.name} />
          {blockedByAdmin ? (
            <Detail icon="lock" text={statusText} />
          ) : (
            <Detail icon="account-multiple" text={usersCount} />
          )}
        </View>
      </Touchable>
      {isSessionActionSheetAvailable && (
        <MenuIcon
          onPress={() => onOpenSessionActionSheet(session)}
          accessibilityLabel={`Menu of ${description}`}
          containerStyle={styles.menu}
        />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  entry: {
    // Rows of one height let the list place them without measuring twice.
    minHeight: 90,
    flexDirection: 'row',
    paddingVertical: 5,
    paddingLeft: 16,
    paddingRight: 6,
    backgroundColor: palette.surface,
  },
  blocked: {opacity: 0.5},
  session: {flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12},
  picture: {borderRadius: 8, overflow: 'hidden'},
  texts: {flex: 1, gap: 2},
  detail: {flexDirection: 'row', alignItems: 'center', gap: 5},
  detailText: {flexShrink: 1, fontSize: 13},
  menu: {width: 44, height: 44},
});
