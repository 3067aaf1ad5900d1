/*
 * The screen with the details of one page. What the app has listed gives the header its subtitle
 * and decides whether there is a body at all, while the rest is fetched by id and mapped to
 * PageAssets. The resource is read further down, in PageInformationContainer, so waiting or a
 * failure there replaces the body and leaves the header with its way back.
 */
import {Suspense, useCallback} from 'react';
import {StyleSheet, View} from 'react-native';
import {goBack} from '@/core/navigation/navigationService';
import type {ServerPage} from '@/core/records/page';
import {ErrorBoundary, ErrorMessageWithRetry, useResource} from '@/ui/components/errors';
import HeaderComponent from '@/ui/components/headers';
import {Processing} from '@/ui/components/layout/Processing';
import {useApiFetch} from '@/ui/hooks/useApiFetch';
import {palette} from '@/ui/theme/palette';
import {getPageName} from '../getPageName';
import {pageRequests} from '../pageRequests';
import {PageInformationContainer} from './PageInformationContainer';
import {pageAssetsMapper} from './pageAssetsMapper';
import {useListedPage} from './useListedPage';

const InfoPageContainer = ({route}: {route: {params: {pageId: number}}}) => {
  const {pageId} = route.params;
  const apiFetch = useApiFetch();
  const page = useListedPage(pageId);
  // Keeps its identity until the page or apiFetch changes, so a mere render does not hand
  // useResource a new loader.
  const load = useCallback(async () => {
    const {data} = await apiFetch(pageRequests.getPageRequest({pageId}));
    // The cast checks nothing at run time. The mapper copes with a missing Assets, but without any
    // data it throws and load rejects.
    return pageAssetsMapper(data as ServerPage);
  }, [apiFetch, pageId]);
  const {resource, reload} = useResource(load);
  return (
    <View style={styles.screen}>
      <HeaderComponent
        title="Page information"
        subTitle={page && getPageName(page)}
        goBack={goBack}
      />
      {page && (
        <ErrorBoundary
          onRetry={reload}
          renderFallback={retry => (
            <ErrorMessageWithRetry
              message="Cannot load page info. Please try later."
              onRety={retry}
            />
          )}
        >
          <Suspense fallback={<Processing />}>
            <PageInformationContainer resource={resource} selectedPage={page} />
          </Suspense>
        </ErrorBoundary>
      )}
    </View>
  );
};

export default InfoPageContainer;

const styles = StyleSheet.create({screen: {flex: 1, backgroundColor: palette.surface}});
