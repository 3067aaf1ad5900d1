/*
 * Lays out a profile as a head with the avatar and the name, then rows of labels and values. Info
 * leaves out what is unknown, so the rows are listed here without conditions; only the address is
 * checked as a whole, because its heading would otherwise stand over nothing.
 */
import {StyleSheet, View} from 'react-native';
import AvatarWithInitials from '@/ui/components/display/AvatarWithInitials';
import Text from '@/ui/components/display/Text';
import {HyperlinkText} from '@/ui/components/html';
import {BaseListItem} from '@/ui/components/sheets';
import {palette} from '@/ui/theme/palette';
import type {UserInfo} from './userInfo';

/**
 * Shared with the screen around the profile, so that its headings look the same as the one over
 * the address.
 */
export const Section = ({title}: {title: string}) => (
  <BaseListItem bottomDivider containerStyle={styles.section}>
    <Text role="heading" style={styles.sectionTitle}>
      {title}
    </Text>
  </BaseListItem>
);

type InfoProps = {
  title: string;
  /**
   * An empty string counts as unknown, like null and undefined: the row goes together with its
   * label.
   */
  value?: string | null;
  /** It opens at a tap. */
  isLink?: boolean;
};

/** A row of its own, or nothing where nothing is known. */
const Info = ({title, value, isLink}: InfoProps) =>
  value ? (
    <View style={styles.info}>
      <Text style={styles.label}>{title}</Text>
      <View style={styles.value}>
        {isLink ? (
          <HyperlinkText text={value} textStyle={styles.valueText} />
        ) : (
          <Text style={styles.valueText}>{value}</Text>
        )}
      </View>
    </View>
  ) : null;

/**
 * An address of {Id: 3, City: 'Harbour'} gives the heading and the City row alone. One with
 * nothing but an Id has already been dropped by getUserInfoFromUser, so it brings no heading.
 */
export const UserInfoView = ({user}: {user: UserInfo}) => {
  const {name, avatarUrl, dateOfBirth, gender, email, phoneNumber, address} = user;
  return (
    <>
      <BaseListItem bottomDivider>
        <AvatarWithInitials title={name} source={{uri: avatarUrl}} isDecoration />
        <BaseListItem.Content>
          <BaseListItem.Title>{name}</BaseListItem.Title>
        </BaseListItem.Content>
      </BaseListItem>
      <Info title="Date of Birth" value={dateOfBirth} />
      <Info title="Gender" value={gender} />
      <Info title="Email" value={email} isLink />
      <Info title="Phone number" value={phoneNumber} isLink />
      {address && (
        <>
          <Section title="Address" />
          <Info title="Country" value={address.Country} />
          <Info title="State" value={address.State} />
          <Info title="Zip Code" value={address.PostalCode} />
          <Info title="City" value={address.City} />
          <Info title="Address1" value={address.Line1} />
          <Info title="Address2" value={address.Line2} />
        </>
      )}
    </>
  );
};

/**
 * The fixed width of the labels lines the values up in one column, and flex gives a long value the
 * rest of the row to wrap in.
 */
const styles = StyleSheet.create({
  section: {backgroundColor: palette.ground},
  sectionTitle: {fontSize: 16, fontWeight: 'bold'},
  info: {flexDirection: 'row', gap: 12, paddingHorizontal: 16, paddingVertical: 10},
  label: {width: 110},
  value: {flex: 1},
  valueText: {color: palette.inactive},
});
