/*
 * Draws one person's tile: a preview with marks laid over its corners and a menu of actions in the
 * top right. It reads no store and decides no rights; the props say what to show and which actions
 * exist. Battery, recording and track marks need a participantId, so somebody outside the call
 * shows just the name, the role and perhaps the presenter mark. Choosing an action calls back to
 * the parent, which does the work.
 */
import {StyleSheet, View} from 'react-native';
import {SessionUserRole} from '@/core/permissions/roles';
import type {JitsiTrackRecord} from '@/core/records/call';
import type {ContentUser} from '@/core/records/contentUser';
import {type CommunityGlyph, communityIcon} from '@/ui/components/display/Icon';
import {ActionSheet, ActionSheetItem, ActionSheetModalItem} from '@/ui/components/sheets';
import {BatteryIndicator} from '../indicators/BatteryIndicator';
import {ConnectionIndicatorContainer} from '../indicators/ConnectionIndicator';
import {PresenterIndicator, TrackIndicator, UserName} from '../indicators/participantMarks';
import {ParticipantPreviewContainer} from '../preview/ParticipantPreviewContainer';
import {RecordingTimer} from '../recording/RecordingTimer';

type UserItemProps = {
  user: ContentUser;
  /**
   * Null for somebody who is not in the call, which hides the battery, the recording timer and
   * both track marks.
   */
  participantId: string | null;
  /**
   * An empty text leaves out the line under the name.
   */
  roleName: string;
  isPresenter: boolean;
  /** A call runs without this user. */
  isAbsent: boolean;
  /**
   * Has no visible effect without a participantId, since the timer sits in the panel that needs
   * one.
   */
  isRecorded: boolean;
  /**
   * Decides whether the connection mark is rendered at all, so the corner stays empty until there
   * is something to show.
   */
  isConnectionKnown: boolean;
  /**
   * A missing track counts as muted in the camera mark, the same as a track whose muted flag is
   * set.
   */
  videoTrack?: JitsiTrackRecord | null;
  isVideoDisabled: boolean;
  isAudioMuted: boolean;
  /**
   * One "Make …" item is drawn for each entry. The role serves as the React key, so a role must
   * not appear twice; an empty array adds no items.
   */
  newRoles: {role: SessionUserRole; name: string}[];
  onChangeRole: (role: SessionUserRole) => void;
  // Missing where the signed-in user can't do it
  onShowHealthInfo?: () => void;
  onRemove?: () => void;
};

/**
 * Partial on purpose: a role without an entry, such as the session guest, falls back to the
 * account-circle icon.
 */
const roleIcons: Partial<Record<SessionUserRole, CommunityGlyph>> = {
  [SessionUserRole.Collaborator]: 'pencil',
  [SessionUserRole.Viewer]: 'eye',
};
/** Who somebody is in the session, and what can be done about it. */
export const UserItem = ({
  user,
  participantId,
  roleName,
  isPresenter,
  isAbsent,
  isRecorded,
  isConnectionKnown,
  videoTrack,
  isVideoDisabled,
  isAudioMuted,
  newRoles,
  onChangeRole,
  onShowHealthInfo,
  onRemove,
}: UserItemProps) => (
  <View style={styles.tile}>
    <ParticipantPreviewContainer
      user={user}
      participantId={participantId}
      videoTrack={videoTrack}
      isVideoDisabled={isVideoDisabled}
      zOrder={1}
      style={[styles.preview, isAbsent && styles.absent]}
      borderStyle={styles.frame}
      topLeftPanel={
        participantId && (
          <>
            <BatteryIndicator value={user.batteryLevel} />
            {isRecorded && <RecordingTimer style={styles.recording} />}
          </>
        )
      }
      bottomLeftPanel={
        <>
          {isPresenter && <PresenterIndicator />}
          <View style={styles.names}>
            <UserName name={user.Name} style={styles.name} />
            {roleName !== '' && <UserName name={roleName} style={styles.role} />}
          </View>
          {participantId && (
            <>
              <TrackIndicator icon="video" isMuted={videoTrack?.muted ?? true} />
              <TrackIndicator icon="microphone" isMuted={isAudioMuted} />
            </>
          )}
        </>
      }
      bottomRightPanel={
        isConnectionKnown && <ConnectionIndicatorContainer participantId={participantId} />
      }
    />
    <View style={styles.menu}>
      <ActionSheet
        sheetHeaderTitle={user.Name}
        iconProps={{
          size: 30,
          color: '#fff',
          containerStyle: styles.menuIcon,
          accessibilityLabel: `Menu of ${user.Name}`,
        }}
      >
        {newRoles.map(({role, name}) => (
          <ActionSheetItem
            key={role}
            title={`Make ${name}`}
            icon={communityIcon(roleIcons[role] ?? 'account-circle')}
            onPress={() => onChangeRole(role)}
          />
        ))}
        {onShowHealthInfo && (
          <ActionSheetModalItem
            title="Show Health Info"
            icon={communityIcon('heart-pulse')}
            onPress={onShowHealthInfo}
          />
        )}
        {onRemove && (
          <ActionSheetItem
            title="Remove User"
            icon={communityIcon('account-remove')}
            onPress={onRemove}
          />
        )}
      </ActionSheet>
    </View>
  </View>
);

/**
 * Shared by the clipped preview and its frame, so that the border follows the rounded corners.
 */
const RADIUS = 10;

/**
 * The dimming for absent users applies to the preview alone. The menu is a sibling placed over it,
 * so it keeps its full opacity and stays usable.
 */
const styles = StyleSheet.create({
  tile: {height: 180},
  preview: {flex: 1, borderRadius: RADIUS, overflow: 'hidden'},
  frame: {borderRadius: RADIUS},
  absent: {opacity: 0.5},
  recording: {marginHorizontal: 6},
  names: {flexShrink: 1, maxWidth: 200, marginRight: 4},
  name: {fontSize: 12},
  role: {fontSize: 11, color: '#d0d0d0'},
  menu: {position: 'absolute', top: 4, right: 4},
  menuIcon: {
    width: 30,
    height: 30,
    borderRadius: 6,
    backgroundColor: 'rgba(0, 0, 0, 0.5)',
  },
});
