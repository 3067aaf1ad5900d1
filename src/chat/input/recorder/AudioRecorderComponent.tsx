import {Platform, StyleSheet, View} from 'react-native';
import {CleanIconButton} from '@/ui/components/buttons';
import Icon, {communityIcon} from '@/ui/components/display/Icon';
import Text from '@/ui/components/display/Text';
import {AudioPlayerContainer} from '@/ui/components/players';
import {Modal} from '@/ui/components/sheets';
import {readableOn, toInk} from '@/ui/theme/contrast';
import {palette} from '@/ui/theme/palette';
import {useInsets} from '@/ui/theme/useInsets';
import {useTheme} from '@/ui/theme/useTheme';

type AudioRecorderComponentProps = {
  isRecorderVisible: boolean;
  recordTime: string;
  restrictionTime: string;
  /** Of the finished recording */
  recordUrl?: string;
  recordDuration: number;
  isDisabled: boolean;
  isRecordProcess: boolean;
  startRecord: () => void;
  stopRecord: () => void;
  openRecorder: () => void;
  closeRecorder: () => void;
  returnRecord: () => void;
  removeCurrentAudio: () => void;
};

export const AudioRecorderComponent = ({
  isRecorderVisible,
  recordTime,
  restrictionTime,
  recordUrl,
  recordDuration,
  isDisabled,
  isRecordProcess,
  startRecord,
  stopRecord,
  openRecorder,
  closeRecorder,
  returnRecord,
  removeCurrentAudio,
}: AudioRecorderComponentProps) => {
  const {primary} = useTheme().colors;
  const {bottom} = useInsets();
  const color = toInk(primary);
  const isRecordReady = recordUrl !== undefined;
  return (
    <>
      <CleanIconButton
        icon={{name: 'mic', color}}
        accessibilityLabel={isRecordReady ? 'Voice message, not sent yet' : 'Voice message'}
        disabled={isDisabled}
        onPress={openRecorder}
        containerStyle={isRecordReady && [styles.waiting, {borderColor: color}]}
      />
      <Modal
        isVisible={isRecorderVisible}
        placement="bottom"
        aria-label="Voice message"
        onBackButtonPress={closeRecorder}
        onBackdropPress={closeRecorder}
        swipeDirection="down"
        onSwipeComplete={closeRecorder}
      >
        <View style={[styles.sheet, {paddingBottom: bottom + 20}]}>
          <View style={[styles.disc, {backgroundColor: primary}]}>
            <Icon
              name="microphone"
              type="material-community"
              size={60}
              color={readableOn(primary)}
            />
          </View>
          <View style={styles.top}>
            <CleanIconButton
              icon={{name: 'close'}}
              accessibilityLabel="Close"
              onPress={closeRecorder}
            />
            <CleanIconButton
              icon={{name: 'send', color}}
              accessibilityLabel="Send voice message"
              disabled={!isRecordReady}
              onPress={returnRecord}
            />
          </View>
          {isRecordReady ? (
            <View style={styles.ready}>
              <View style={styles.player}>
                <AudioPlayerContainer url={recordUrl} mmsDuration={recordDuration} />
              </View>
              <CleanIconButton
                icon={communityIcon('trash-can-outline')}
                accessibilityLabel="Delete recording"
                onPress={removeCurrentAudio}
              />
            </View>
          ) : (
            <>
              <Text>Record time</Text>
              <Text style={styles.time}>
                {recordTime}/ {restrictionTime}
              </Text>
              <View style={styles.buttons}>
                <CleanIconButton
                  icon={{
                    name: 'record-circle-outline',
                    type: 'material-community',
                    size: 44,
                    color: palette.danger,
                  }}
                  style={styles.large}
                  accessibilityLabel="Record"
                  disabled={isRecordProcess}
                  onPress={startRecord}
                />
                <CleanIconButton
                  icon={{name: 'stop', size: 44}}
                  style={styles.large}
                  accessibilityLabel="Stop"
                  disabled={!isRecordProcess}
                  onPress={stopRecord}
                />
              </View>
            </>
          )}
        </View>
      </Modal>
    </>
  );
};

const DISC_SIZE = 100;

const styles = StyleSheet.create({
  waiting: {borderWidth: 2, borderRadius: 20},
  sheet: {
    width: '100%',
    maxWidth: 400,
    minHeight: 250,
    marginTop: DISC_SIZE / 2,
    alignItems: 'center',
    gap: 12,
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    backgroundColor: palette.surface,
  },
  disc: {
    position: 'absolute',
    top: -DISC_SIZE / 2,
    width: DISC_SIZE,
    height: DISC_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: DISC_SIZE / 2,
  },
  top: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    width: '100%',
    minHeight: DISC_SIZE / 2 + 10,
    padding: 12,
  },
  // Digits of one width stand still while the time runs.
  time: {
    fontSize: 20,
    fontFamily: Platform.select({
      ios: 'Menlo-Regular',
      android: 'monospace',
      default: 'Menlo-Regular, Menlo, Consolas, monospace',
    }),
  },
  buttons: {flexDirection: 'row', gap: 40},
  large: {width: 56, height: 56},
  ready: {flexDirection: 'row', alignItems: 'center', gap: 8, width: '100%', padding: 16},
  player: {flex: 1},
});
