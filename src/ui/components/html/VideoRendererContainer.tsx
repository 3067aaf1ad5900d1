import {type CustomBlockRenderer, isDomElement, useContentWidth} from '@native-html/render';
import {VideoRenderer} from './VideoRenderer';
import {getVideoHeight, getVideoUrl} from './videoElement';

export const VideoRendererContainer: CustomBlockRenderer = ({tnode}) => {
  const width = useContentWidth();
  const sources = (tnode.domNode?.children ?? [])
    .filter(isDomElement)
    .filter(({name}) => name === 'source')
    .map(({attribs}) => attribs);
  const url = getVideoUrl(tnode.attributes, sources);
  return url ? (
    <VideoRenderer url={url} width={width} height={getVideoHeight(tnode.attributes, width)} />
  ) : null;
};
