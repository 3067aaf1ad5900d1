import {ActivityIndicator, StyleSheet, View} from 'react-native';
import {useAppSelector} from '@/core/store/hooks';
import {Touchable} from '@/ui/components/buttons/Touchable';
import AvatarWithInitials from '@/ui/components/display/AvatarWithInitials';
import Icon from '@/ui/components/display/Icon';
import Text, {growLines} from '@/ui/components/display/Text';
import {palette} from '@/ui/theme/palette';
import type {SessionListEntry} from '../state/sessionListRecords';
import {isActivatingSelector} from '../state/sessionsSelectors';

type SessionSummaryProps = {
  session: SessionListEntry;
  onPress: (session: SessionListEntry) => void;
  /** Says why the session is locked, instead of how many take part. */
  blockedByAdmin?: boolean;
  statusText?: string;
};

const PICTURE_SIZE = 80;

/** Without an icon a wheel turns. */
const Detail = ({icon, text}: {icon?: string; text?: string | number}) => (
  <View style={styles.detail}>
    {icon ? (
      <Icon type="material-community" name={icon} size={16} color={palette.inactive} />
    ) : (
      <ActivityIndicator size={16} color={palette.inactive} />
    )}
    <Text numberOfLines={1} style={styles.detailText}>
      {text}
    </Text>
  </View>
);

/** Picture, name and owner of a session: the part of a row that opens it. */
export const SessionSummary = ({
  session,
  onPress,
  blockedByAdmin = false,
  statusText,
}: SessionSummaryProps) => {
  const {description, owner, thumbnailUrl, usersCount} = session;
  const isActivating = useAppSelector(isActivatingSelector(session.id));
  const isLocked = blockedByAdmin || isActivating;
  const lockText = isActivating ? 'reactivating' : statusText;
  const people = usersCount === 1 ? '1 person' : `${usersCount} people`;
  return (
    <Touchable
      style={styles.session}
      onPress={() => onPress(session)}
      accessibilityLabel={[description, owner.name, isLocked ? lockText : people]
        .filter(Boolean)
        .join(', ')}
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
        <Text heading={3} numberOfLines={growLines(2)}>
          {description}
        </Text>
        <Detail icon="star" text={owner.name} />
        {isLocked ? (
          <Detail icon={isActivating ? undefined : 'lock'} text={lockText} />
        ) : (
          <Detail icon="account-multiple" text={usersCount} />
        )}
      </View>
    </Touchable>
  );
};

const styles = StyleSheet.create({
  session: {flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12},
  picture: {borderRadius: 8, overflow: 'hidden'},
  texts: {flex: 1, gap: 2},
  detail: {flexDirection: 'row', alignItems: 'center', gap: 5},
  detailText: {flexShrink: 1, fontSize: 13},
});
