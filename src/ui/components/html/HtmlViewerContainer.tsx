import {lazyScreen} from '@/core/navigation/lazyScreen';
import {links} from '@/platform/links';
import {Processing} from '../layout/Processing';
import {useHtmlWidth} from './htmlWidth';

/** The renderer is heavy and few screens need it. */
const HtmlViewer = lazyScreen(() => import('./HtmlViewer'), Processing);

const OPENABLE = /^(https?|mailto|tel):/i;

/** Documents come from outside: a link of another kind could run code or start any app. */
const openLink = (address: string) => {
  if (OPENABLE.test(address)) {
    links.open(address).catch(error => console.warn(error));
  }
};

/** A document from the service as a page that scrolls. Its scripts never run. */
export const HtmlViewerContainer = ({html}: {html: string}) => (
  <HtmlViewer html={html} width={useHtmlWidth()} onOpenLink={openLink} />
);
