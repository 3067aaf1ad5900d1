import RenderHtml, {
  defaultHTMLElementModels,
  HTMLContentModel,
  isDomElement,
  type RenderHTMLProps,
} from '@native-html/render';
import {useMemo} from 'react';
import {ScrollView, StyleSheet, View} from 'react-native';
import {isSecureAddress} from '@/core/isSecureAddress';
import {useInsets} from '@/ui/theme/useInsets';
import {getTagStyles} from './htmlTagStyles';
import {MAX_WIDTH, PADDING} from './htmlWidth';
import {VideoRendererContainer} from './VideoRendererContainer';

type HtmlViewerProps = {html: string; width: number; onOpenLink: (address: string) => void};

// The renderer sets itself up anew whenever one of these changes.
const renderers = {video: VideoRendererContainer};
const customHTMLElementModels = {
  video: defaultHTMLElementModels.video.extend({contentModel: HTMLContentModel.block}),
};

/** Pictures come from secure addresses or lie in the document itself. */
const ignoreDomNode: RenderHTMLProps['ignoreDomNode'] = node =>
  isDomElement(node) &&
  node.name === 'img' &&
  !/^data:image\//i.test(node.attribs.src ?? '') &&
  !isSecureAddress(node.attribs.src);

const HtmlViewer = ({html, width, onOpenLink}: HtmlViewerProps) => {
  const {bottom} = useInsets();
  const source = useMemo(() => ({html}), [html]);
  const tagsStyles = useMemo(() => getTagStyles(width), [width]);
  const renderersProps = useMemo<RenderHTMLProps['renderersProps']>(
    () => ({
      a: {onPress: (_event, _resolvedAddress, attributes) => onOpenLink(attributes.href)},
    }),
    [onOpenLink],
  );
  return (
    <ScrollView
      style={styles.area}
      contentContainerStyle={[styles.column, {paddingBottom: bottom}]}
    >
      <View style={styles.page}>
        <RenderHtml
          source={source}
          contentWidth={width}
          emSize={16}
          enableExperimentalMarginCollapsing
          enableExperimentalBRCollapsing
          enableExperimentalGhostLinesPrevention
          customHTMLElementModels={customHTMLElementModels}
          ignoreDomNode={ignoreDomNode}
          renderers={renderers}
          renderersProps={renderersProps}
          tagsStyles={tagsStyles}
        />
      </View>
    </ScrollView>
  );
};

export default HtmlViewer;

const styles = StyleSheet.create({
  area: {flex: 1, backgroundColor: '#eee'},
  column: {flexGrow: 1, alignItems: 'center'},
  page: {
    flexGrow: 1,
    minWidth: 300,
    maxWidth: MAX_WIDTH,
    padding: PADDING,
    backgroundColor: '#fff',
    boxShadow: '0 1px 6px rgba(0,0,0,0.2)',
  },
});
