import type {World} from '../service/world/world';
import type {Found} from './compare';
import {readNameOf} from './phone/photo';

/** Every photo, answer and check-in that the service holds, and where and under whose name it lies. */
export const findWork = ({media, forms, tracking, blobs}: World): Found[] => {
  const photos = media.pages.flatMap(({id, contentId, ownerId, assets}) => {
    const content = assets[0] && blobs.get(assets[0].path)?.content;
    const name = content && readNameOf(content);
    return name ? [{id, name, contentId, ownerId}] : [];
  });
  const answers = forms.answers.flatMap(({value, contentId, userId, pageId}) => {
    const page = photos.find(({id}) => id === pageId);
    return value && page ? [{name: value, contentId, ownerId: userId, onPage: page.name}] : [];
  });
  const checkIns = tracking.markers.map(({createdOn, contentId, userId}) => ({
    name: `check-in-${Date.parse(createdOn)}`,
    contentId,
    ownerId: userId,
  }));
  return [...photos, ...answers, ...checkIns];
};
