/*
 * Lays out a page as a row, with its picture on the left and lines of text on the right. PageCard
 * leaves the texts to its caller as children, and PageInfoText is the line meant for them, an icon
 * with up to two lines of text. What a press does is also the caller's choice.
 */
import type {ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import type {SessionPage} from '@/core/records/page';
import {Touchable} from '@/ui/components/buttons/Touchable';
import Icon from '@/ui/components/display/Icon';
import Text from '@/ui/components/display/Text';
import {palette} from '@/ui/theme/palette';
import {getPageName} from '../getPageName';
import {PagePreview} from '../PagePreview';

type PageCardProps = {page: SessionPage; onPress: () => void; children?: ReactNode};

/** A page in small beside what is known of it. A press on its picture opens it. */
export const PageCard = ({page, onPress, children}: PageCardProps) => (
  <View style={styles.card}>
    <Touchable onPress={onPress} accessibilityLabel={`Open ${getPageName(page)}`}>
      <PagePreview page={page} containerStyle={styles.preview} imageStyle={styles.picture} />
    </Touchable>
    <View style={styles.texts}>{children}</View>
  </View>
);

type PageInfoTextProps = {icon: string; children?: ReactNode};

/**
 * The text takes the width that the icon leaves, so a long name wraps beside it and is cut after
 * the second line.
 */
export const PageInfoText = ({icon, children}: PageInfoTextProps) => (
  <View style={styles.line}>
    <Icon type="material-community" name={icon} size={18} color={palette.strongText} />
    <Text numberOfLines={2} style={styles.text}>
      {children}
    </Text>
  </View>
);

/**
 * The preview hides its overflow because the picture fills it and would otherwise cover the
 * rounded corners.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    gap: 12,
    padding: 16,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: palette.line,
    backgroundColor: palette.surface,
  },
  preview: {width: 100, height: 100, overflow: 'hidden', borderRadius: 8},
  picture: {width: '100%', height: '100%'},
  texts: {flex: 1, justifyContent: 'center', gap: 6},
  line: {flexDirection: 'row', gap: 8},
  text: {flex: 1, fontSize: 14, color: palette.strongText},
});
