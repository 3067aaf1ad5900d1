import type {Service} from '../../../service';
import type {World} from '../../../world/world';

/** How many things of each kind were found in the session's pictures so far. */
export const countsIn = ({forms}: World, contentId: number) =>
  forms.counts
    .filter(count => count.contentId === contentId)
    .map(({objectId, classes, objects}) => ({
      AIObjectId: objectId,
      ClassesPerSessionCount: classes,
      ObjectsPerSessionCount: objects,
    }));

const foundInEachPicture = 2;

/** Looks through a new picture for what the session's forms count, and tells everybody there. */
export const countInNewPicture = ({world, hub}: Service, contentId: number) => {
  const {attached, prototypes, counts} = world.forms;
  const ids = attached.filter(one => one.contentId === contentId).map(one => one.prototypeId);
  const counters = prototypes.filter(({id}) => ids.includes(id)).flatMap(one => one.counters);
  const wanted = new Set(
    counters.filter(({CountAIObjects}) => CountAIObjects).map(({AIObjectId}) => AIObjectId),
  );
  for (const objectId of wanted) {
    const known = counts.find(one => one.contentId === contentId && one.objectId === objectId);
    if (known) {
      known.objects += foundInEachPicture;
    } else {
      counts.push({contentId, objectId, classes: 1, objects: foundInEachPicture});
    }
  }
  if (wanted.size > 0) {
    hub.send('onAIObjectsCountChanged', [countsIn(world, contentId)], {contentId});
  }
};
