/*
 * Shows the page that the question is answered on and opens it at a press. Without a page it is
 * still drawn, but disabled and labelled accordingly.
 */
import {StyleSheet} from 'react-native';
import {openPage} from '@/core/actions/pageActions';
import type {SessionPage} from '@/core/records/page';
import {useAppDispatch} from '@/core/store/hooks';
import {getPageName} from '@/pages/getPageName';
import {PagePreview} from '@/pages/PagePreview';
import {Touchable} from '@/ui/components/buttons/Touchable';
import {useOffline} from '@/ui/hooks/useOffline';
import {palette} from '@/ui/theme/palette';

/** What the answer is about; a press opens it whole. */
export const SelectedPreview = ({page}: {page?: SessionPage}) => {
  const dispatch = useAppDispatch();
  // The dispatch is passed to it as a function, so it is left to skipInOffline whether the page
  // opens.
  const {skipInOffline} = useOffline();
  return (
    <Touchable
      disabled={!page}
      accessibilityLabel={page ? `Open ${getPageName(page)}` : 'No page selected'}
      onPress={() => page && skipInOffline(() => dispatch(openPage({pageId: page.pageId})))}
    >
      <PagePreview page={page} fit="contain" imageStyle={styles.picture} />
    </Touchable>
  );
};

/**
 * The height is fixed, so the layout doesn't jump when another page is selected.
 */
const styles = StyleSheet.create({
  picture: {width: '100%', height: 300, backgroundColor: palette.ground},
});
