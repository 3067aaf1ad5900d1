import {StyleSheet, View} from 'react-native';
import {RoundButton} from '@/ui/components/buttons';
import {useInsets} from '@/ui/theme/useInsets';
import {ColorList} from './ColorList';
import {OpacitySlider, SizeSlider} from './penSliders';

type SettingsProps = {
  drawing: boolean;
  open: boolean;
  color: string;
  opacity: number;
  size: number;
  isAnnotationsVisible: boolean;
  onSettingClick: () => void;
  onPenClick: () => void;
  onEyeClick: () => void;
  onChangeColor: (color: string) => void;
  onChangeSize: (size: number) => void;
  onChangeOpacity: (opacity: number) => void;
};

type ControlProps = {icon: string; color?: string; name: string; onPress: () => void};

const Control = ({icon, color = 'grey', name, onPress}: ControlProps) => (
  <RoundButton
    icon={{name: icon, type: 'material-community', size: 25, color}}
    accessibilityLabel={name}
    onPress={onPress}
    drawnSize={BUTTON_SIZE}
    style={styles.button}
  />
);

/** The pen and what it is set to, over the page. */
export const Settings = ({
  drawing,
  open,
  color,
  opacity,
  size,
  isAnnotationsVisible,
  onSettingClick,
  onPenClick,
  onEyeClick,
  onChangeColor,
  onChangeSize,
  onChangeOpacity,
}: SettingsProps) => {
  const {top, right} = useInsets();
  return (
    <View style={[styles.place, {top: top + 8, right: right + 8}]} pointerEvents="box-none">
      <View style={styles.row}>
        {drawing && (
          <Control
            icon="invert-colors"
            color={color}
            name={open ? 'Close pen settings' : 'Pen settings'}
            onPress={onSettingClick}
          />
        )}
        <Control
          icon={drawing ? 'pencil' : 'pencil-off'}
          name={drawing ? 'Stop drawing' : 'Draw'}
          onPress={onPenClick}
        />
        <Control
          icon={isAnnotationsVisible ? 'eye-outline' : 'eye-off'}
          name={isAnnotationsVisible ? 'Hide drawings' : 'Show drawings'}
          onPress={onEyeClick}
        />
      </View>
      {open && (
        <View style={styles.panel}>
          <ColorList value={color} onChange={onChangeColor} />
          <SizeSlider value={size} color={color} onChange={onChangeSize} />
          <OpacitySlider value={opacity} color={color} onChange={onChangeOpacity} />
        </View>
      )}
    </View>
  );
};

const BUTTON_SIZE = 40;

const styles = StyleSheet.create({
  place: {position: 'absolute', alignItems: 'flex-end', maxWidth: '100%'},
  row: {flexDirection: 'row'},
  button: {
    width: BUTTON_SIZE,
    height: BUTTON_SIZE,
    minHeight: BUTTON_SIZE,
    backgroundColor: 'rgba(255, 255, 255, 0.7)',
    // Seen on a white sheet too.
    boxShadow: '0 0 3px rgba(0, 0, 0, 0.5)',
  },
  panel: {
    width: 300,
    maxWidth: '100%',
    marginTop: 4,
    padding: 8,
    borderRadius: 12,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: 'grey',
    backgroundColor: 'rgba(255, 255, 255, 0.9)',
  },
});
