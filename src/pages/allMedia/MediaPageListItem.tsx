import {memo} from 'react';
import {StyleSheet, View} from 'react-native';
import {Touchable} from '@/ui/components/buttons/Touchable';
import Text, {growLines} from '@/ui/components/display/Text';
import {palette} from '@/ui/theme/palette';
import {PagePreview} from '../PagePreview';
import type {MediaPage} from './mediaPage';

type MediaPageListItemProps = {
  page: MediaPage;
  /** The names of the page and of its session stand beside the picture. */
  withPageInfo: boolean;
  onOpen: (page: MediaPage) => void;
};

export const MediaPageListItem = memo(({page, withPageInfo, onOpen}: MediaPageListItemProps) => (
  <Touchable
    onPress={() => onOpen(page)}
    accessibilityLabel={[page.name, page.contentDescription].filter(Boolean).join(', ')}
    style={withPageInfo ? styles.row : styles.tile}
  >
    <PagePreview
      page={page}
      iconSize={32}
      containerStyle={[styles.preview, withPageInfo ? styles.beside : styles.whole]}
      imageStyle={styles.picture}
    />
    {withPageInfo && (
      <View style={styles.info}>
        <Text numberOfLines={growLines(2)} style={styles.name}>
          {page.name}
        </Text>
        <Text numberOfLines={growLines(1)} style={styles.session}>
          {page.contentDescription}
        </Text>
      </View>
    )}
  </Touchable>
));

export const MEDIA_ITEM_MARGIN = 5;

const styles = StyleSheet.create({
  // It grows with its letters; the picture doesn't.
  row: {minHeight: 80, margin: MEDIA_ITEM_MARGIN, flexDirection: 'row', gap: 12},
  tile: {aspectRatio: 1, margin: MEDIA_ITEM_MARGIN},
  preview: {overflow: 'hidden', borderRadius: 6, backgroundColor: palette.ground},
  beside: {width: 80, height: 80},
  whole: {width: '100%', height: '100%'},
  picture: {width: '100%', height: '100%'},
  info: {flex: 1, justifyContent: 'space-between', paddingVertical: 6},
  name: {fontSize: 15, fontWeight: '600'},
  session: {textAlign: 'right', color: palette.inactive},
});
