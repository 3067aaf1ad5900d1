import Color from 'color';
import {useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {useTheme} from '@/ui/theme/useTheme';
import {HiddenTabsSheet} from './HiddenTabsSheet';
import {splitTabs, sumBadges} from './splitTabs';
import {Tab} from './Tab';

export type SessionTabEntry = {key: string; icon: string; label: string; badge?: string | number};

type SessionTabBarProps = {
  tabs: SessionTabEntry[];
  selectedTabIndex: number;
  paddingBottom: number;
  onPress: (index: number) => void;
  onLongPress: (index: number) => void;
};

/** The tabs at the foot of the session. What doesn't fit waits in a sheet above them. */
export const SessionTabBar = ({
  tabs,
  selectedTabIndex,
  paddingBottom,
  onPress,
  onLongPress,
}: SessionTabBarProps) => {
  const {primary} = useTheme().colors;
  const backgroundColor = Color(primary).mix(Color('white'), 0.85).rgb().string();
  const [isSheetOpened, setIsSheetOpened] = useState(false);
  const {visible, hidden} = splitTabs(tabs);

  const renderTab = ({key, ...tab}: SessionTabEntry, index: number) => (
    <Tab
      key={key}
      {...tab}
      isSelected={index === selectedTabIndex}
      onPress={() => {
        setIsSheetOpened(false);
        onPress(index);
      }}
      onLongPress={() => onLongPress(index)}
    />
  );

  return (
    <>
      {hidden.length > 0 && (
        <HiddenTabsSheet
          isOpened={isSheetOpened}
          bottom={paddingBottom}
          backgroundColor={backgroundColor}
          onClose={() => setIsSheetOpened(false)}
        >
          {hidden.map((tab, index) => renderTab(tab, index + visible.length))}
        </HiddenTabsSheet>
      )}
      <View style={[styles.bar, {backgroundColor, paddingBottom}]}>
        <View style={styles.row}>
          <View role="tablist" style={[styles.tabs, {flex: visible.length}]}>
            {visible.map(renderTab)}
          </View>
          {hidden.length > 0 && (
            <Tab
              role="button"
              icon="dots-horizontal"
              label="More"
              badge={sumBadges(hidden.map(({badge}) => badge))}
              isSelected={selectedTabIndex >= visible.length}
              onPress={() => setIsSheetOpened(!isSheetOpened)}
            />
          )}
        </View>
      </View>
    </>
  );
};

const styles = StyleSheet.create({
  bar: {alignItems: 'center'},
  row: {flexDirection: 'row', width: '100%', maxWidth: 450},
  tabs: {flexDirection: 'row'},
});
