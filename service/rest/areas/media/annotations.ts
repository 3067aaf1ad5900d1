/*
 * Stores a drawing on a page and sends it to the session, once the page is found, the caller may
 * annotate and there are lines to draw.
 */
import type {Area} from '../../calls';
import {Refusal} from '../../refusal';
import {demand, findPage} from './mediaRecords';

/** What people draw on pages. */
export const annotationCalls: Area = ({tenant}) => {
  tenant.post('/api/annotation/addAnnotation', call => {
    const {service, body} = call;
    const {page, session} = findPage(call, body.PageId);
    demand(call, session, 'annotate');
    if (!Array.isArray(body.Coordinates) || body.Coordinates.length === 0) {
      throw new Refusal(400, 'An annotation needs its lines.');
    }
    // Id and Timestamp follow the spread, so they replace any that the client sent.
    const annotation = {...body, Id: service.world.nextId(), Timestamp: Date.now()};
    page.annotations.push(annotation);
    service.hub.send('onAnnotation', [annotation], {contentId: session.id});
    return annotation;
  });
};
