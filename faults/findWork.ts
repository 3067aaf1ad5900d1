import type {World} from '../service/world/world';
import type {Found} from './compare';
import {readNameOf} from './phone/media';

/** All that the service holds, each kind in the order in which it came. */
export const findWork = ({media, forms, tracking, blobs}: World): Found[] => {
  const photos = media.pages.flatMap(({id, contentId, ownerId, assets}) => {
    const content = assets[0] && blobs.get(assets[0].path)?.content;
    const name = content && readNameOf(content);
    return name ? [{id, name, contentId, ownerId}] : [];
  });
  const photoNames = new Map(photos.map(({id, name}) => [id, name]));
  const answers = forms.answers.flatMap(({value, contentId, userId, pageId}) => {
    const onPage = photoNames.get(pageId ?? 0);
    return value && onPage ? [{name: value, contentId, ownerId: userId, onPage}] : [];
  });
  const checkIns = tracking.markers.map(({createdOn, contentId, userId}) => ({
    name: `check-in-${Date.parse(createdOn)}`,
    contentId,
    ownerId: userId,
  }));
  return [...photos, ...answers, ...checkIns];
};
