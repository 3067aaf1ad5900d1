/*
 * Shows the owner of an event beside or above a search for another one, with a button to submit
 * the change. It keeps no state: a choice in the search goes to the parent, which passes the new
 * owner back to be shown. The shape of the window decides the layout and where the button stands.
 */
import {StyleSheet, useWindowDimensions, View} from 'react-native';
import {RaisedButton} from '@/ui/components/buttons';
import AvatarWithInitials from '@/ui/components/display/AvatarWithInitials';
import HeaderComponent from '@/ui/components/headers';
import {SectionTitle} from '@/ui/components/inputs/SectionTitle';
import {LoadingView} from '@/ui/components/layout/LoadingView';
import {BaseListItem, PageModal} from '@/ui/components/sheets';
import {useInsets} from '@/ui/theme/useInsets';
import {type FoundUser, SearchUser} from '@/users/search';
import type {EventOwnerUser} from '../records/calendarRecords';

type ChangeOwnerModalProps = {
  isVisible: boolean;
  close: () => void;
  isLoading: boolean;
  /** The present one until another is chosen. */
  owner?: EventOwnerUser;
  /**
   * Choosing only changes who is shown as the owner; nothing is sent before onSubmit.
   */
  onSelectedUsersChange: (users: FoundUser[]) => void;
  isSending: boolean;
  onSubmit: () => void;
};

export const ChangeOwnerModal = ({
  isVisible,
  close,
  isLoading,
  owner,
  onSelectedUsersChange,
  isSending,
  onSubmit,
}: ChangeOwnerModalProps) => {
  const {bottom} = useInsets();
  // Follows the window, so turning the device switches the layout at once. At 800 by 400 the
  // height is the smaller and the parts stand side by side; at 400 by 800, or in a square, they
  // are stacked.
  const {width, height} = useWindowDimensions();
  /** Sideways there would be no room for the found users below the owner. */
  const isSideways = height < width;
  // Built once and placed in one of two spots: under the owner when sideways, otherwise below the
  // search. The conditions are opposites, so there is exactly one button.
  const submit = (
    <RaisedButton
      title="Submit"
      loading={isSending}
      onPress={onSubmit}
      containerStyle={styles.button}
    />
  );
  // The search keeps its place among its siblings in both layouts, so React doesn't mount it anew
  // when the device is turned, and its state survives. The owner shown is left out of the found
  // users; without an owner nobody is excluded.
  return (
    <PageModal aria-label="Change Owner" isVisible={isVisible} onClose={close}>
      <HeaderComponent title="Change Owner" goBack={close} />
      <LoadingView isLoading={isLoading}>
        <View style={[styles.page, isSideways && styles.sideBySide, {paddingBottom: bottom}]}>
          <View style={isSideways && styles.ownerSide}>
            <SectionTitle title="Owner" />
            {owner && (
              <BaseListItem bottomDivider>
                <AvatarWithInitials
                  title={owner.Name}
                  source={{uri: owner.AvatarUrl}}
                  isDecoration
                />
                <BaseListItem.Content>
                  <BaseListItem.Title>{owner.Name}</BaseListItem.Title>
                  {Boolean(owner.Email) && (
                    <BaseListItem.Subtitle>{owner.Email}</BaseListItem.Subtitle>
                  )}
                </BaseListItem.Content>
              </BaseListItem>
            )}
            {isSideways && submit}
          </View>
          <SearchUser
            // Nobody without an account can have an event.
            isForAccountsOnly
            actionName="Make Owner"
            excludedUsersIds={owner && [owner.Id]}
            onSelectedUsersChange={onSelectedUsersChange}
          />
          {!isSideways && submit}
        </View>
      </LoadingView>
    </PageModal>
  );
};

/**
 * The owner's side takes its share of the width only in a row; stacked, it is as high as its
 * content and leaves the rest to the search.
 */
const styles = StyleSheet.create({
  page: {flex: 1, gap: 10},
  sideBySide: {flexDirection: 'row'},
  ownerSide: {flex: 1},
  button: {margin: 16},
});
