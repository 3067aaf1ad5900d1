import {ActivityIndicator, StyleSheet, View} from 'react-native';
import {navigateToRoute} from '@/core/navigation/navigationService';
import {routes} from '@/core/navigation/routes';
import type {TenantSettings} from '@/core/records/tenantSettings';
import MaintenanceBannerContainer from '@/maintenance/MaintenanceBannerContainer';
import {Touchable} from '@/ui/components/buttons/Touchable';
import Icon from '@/ui/components/display/Icon';
import Text from '@/ui/components/display/Text';
import {toInk} from '@/ui/theme/contrast';
import {palette} from '@/ui/theme/palette';
import {useTheme} from '@/ui/theme/useTheme';
import {ChatsTileContainer, FormsTileContainer, SessionsTileContainer} from '../tiles/countedTiles';
import {TileItem} from '../tiles/TileItem';
import {TileListContainer} from '../tiles/TileList';
import {MainScreenHeaderContainer} from './MainScreenHeader';

type MedicalHelpProps = {isAlertLoading: boolean; onAlertHosts: () => void};

const MedicalHelp = ({isAlertLoading, onAlertHosts}: MedicalHelpProps) => (
  <Touchable
    onPress={onAlertHosts}
    disabled={isAlertLoading}
    aria-busy={isAlertLoading}
    style={[styles.card, styles.help]}
  >
    <Icon type="material-community" name="alert" size={20} color="#000" />
    <Text style={styles.helpText}>Contact Medical Help</Text>
    {isAlertLoading && <ActivityIndicator color="#000" />}
  </Touchable>
);

const NotificationsTitle = ({openFilterModal}: {openFilterModal: () => void}) => {
  const {primary} = useTheme().colors;
  return (
    <View style={[styles.card, styles.title]}>
      <Text heading={2}>Notifications</Text>
      <Icon
        type="material-community"
        name="filter"
        size={28}
        color={toInk(primary)}
        onPress={openFilterModal}
        accessibilityLabel="Filter"
      />
    </View>
  );
};

type NotificationListHeaderProps = Partial<
  Pick<
    TenantSettings,
    | 'isChatEnabled'
    | 'isCalendarEnabled'
    | 'isTrainingMaterialsEnabled'
    | 'trainingMaterialsTitle'
    | 'isAlertOwnerAvailable'
  >
> &
  MedicalHelpProps & {
    isFilterAvailable?: boolean;
    openFilterModal: () => void;
    /** With each change the tiles load their numbers anew. */
    refreshHeaderControl: boolean;
  };

/** Everything on the home page that stands above the notifications. */
export const NotificationListHeader = ({
  isChatEnabled,
  isCalendarEnabled,
  isTrainingMaterialsEnabled,
  trainingMaterialsTitle = 'Training materials',
  isAlertOwnerAvailable,
  isFilterAvailable,
  openFilterModal,
  refreshHeaderControl,
  ...medicalHelp
}: NotificationListHeaderProps) => (
  <View>
    <MaintenanceBannerContainer style={styles.banner} />
    <MainScreenHeaderContainer />
    <TileListContainer key={String(refreshHeaderControl)}>
      <SessionsTileContainer />
      {isChatEnabled && <ChatsTileContainer />}
      <FormsTileContainer />
      {isCalendarEnabled && (
        <TileItem
          withoutCount
          name="Calendar"
          iconType="material-community"
          iconName="calendar"
          onPress={() => navigateToRoute(routes.Calendar)}
        />
      )}
      <TileItem
        withoutCount
        name="Media"
        iconType="material-community"
        iconName="image"
        onPress={() => navigateToRoute(routes.MediaListTile)}
      />
      {isTrainingMaterialsEnabled && (
        <TileItem
          withoutCount
          name={trainingMaterialsTitle}
          iconType="material-community"
          iconName="school"
          onPress={() => navigateToRoute(routes.TrainingMaterialsTile)}
        />
      )}
    </TileListContainer>
    {isAlertOwnerAvailable && <MedicalHelp {...medicalHelp} />}
    {isFilterAvailable && <NotificationsTitle openFilterModal={openFilterModal} />}
  </View>
);

const styles = StyleSheet.create({
  banner: {marginHorizontal: 20, marginTop: 10},
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 48,
    marginHorizontal: 20,
    marginBottom: 15,
    paddingVertical: 8,
    paddingHorizontal: 15,
    borderRadius: 6,
  },
  help: {gap: 12, backgroundColor: '#fdd'},
  helpText: {flex: 1, fontSize: 16, color: palette.strongText},
  title: {justifyContent: 'space-between', backgroundColor: palette.surface},
});
