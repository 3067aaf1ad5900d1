/*
 * Compares its participant with the one in the large video and draws a border over the children on
 * a match. It adds no view around them, so the frame fills the parent's area.
 */
import type {ReactNode} from 'react';
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';
import {jitsiLargeVideoSelector} from '@/core/selectors/conferenceSelectors';
import {useAppSelector} from '@/core/store/hooks';
import {useTheme} from '@/ui/theme/useTheme';

type SelectedParticipantHightlightProps = {
  participantId: string | null;
  /** Of the frame. */
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** Frames its children while their participant is the one shown large. */
export const SelectedParticipantHightlight = ({
  participantId,
  style,
  children,
}: SelectedParticipantHightlightProps) => {
  const {primary} = useTheme().colors;
  // Without the null check, a user outside the call would match a large video whose participant is
  // null.
  const isSelected = useAppSelector(
    state =>
      participantId !== null && jitsiLargeVideoSelector(state).participantId === participantId,
  );
  // The frame follows the children to lie on top, and lets touches through.
  return (
    <>
      {children}
      {isSelected && (
        <View
          pointerEvents="none"
          style={[StyleSheet.absoluteFill, styles.frame, {borderColor: primary}, style]}
        />
      )}
    </>
  );
};

const styles = StyleSheet.create({frame: {borderWidth: 4}});
