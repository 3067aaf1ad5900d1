/*
 * Shows another person's profile above their latest values. The two don't wait for each other: the
 * values need only userId and contentId, while the title and the profile come when user does.
 */
import {ScrollView, StyleSheet, View} from 'react-native';
import HeaderComponent from '@/ui/components/headers';
import {palette} from '@/ui/theme/palette';
import {useInsets} from '@/ui/theme/useInsets';
import type {ChartParams} from '../latest/latestValues';
import {UserHealthDataContainer as UserHealthData} from '../latest/UserHealthDataContainer';
import {Section, UserInfoView} from './UserInfoView';
import type {UserInfo} from './userInfo';

type UserHealthDataInfoProps = {
  userId: number;
  /** Nothing for a user whom the session doesn't know, until the service has answered. */
  user?: UserInfo;
  /**
   * Without a session it is undefined, which the container of the values turns into null.
   */
  contentId?: number;
  onGoBack: () => void;
  onOpenHealthData: (chart: ChartParams) => void;
};

export const UserHealthDataInfo = ({
  userId,
  user,
  contentId,
  onGoBack,
  onOpenHealthData,
}: UserHealthDataInfoProps) => {
  // Used as padding inside the scrolled content, so the last row can be scrolled clear of the
  // bottom edge.
  const {bottom} = useInsets();
  return (
    <View style={styles.screen}>
      <HeaderComponent title={user?.name} applyTitleFormating={false} goBack={onGoBack} />
      <ScrollView contentContainerStyle={{paddingBottom: bottom}}>
        {user && <UserInfoView user={user} />}
        <Section title="Health data" />
        <UserHealthData userId={userId} contentId={contentId} onOpen={onOpenHealthData} />
      </ScrollView>
    </View>
  );
};

const styles = StyleSheet.create({screen: {flex: 1, backgroundColor: palette.surface}});
