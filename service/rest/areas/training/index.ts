import {roleIn} from '../../../world/sessionAccess';
import type {ContentTrainingMaterial, TrainingMaterial} from '../../../world/training';
import type {Area, TenantCall} from '../../calls';
import {notFound} from '../../refusal';
import {findSession} from '../sessionRecords';

const pageOf = ({query}: TenantCall, named: {name: string; record: unknown}[]) => {
  const {skip = 0, take = 25, search = ''} = query;
  const wanted = String(search).toLowerCase();
  return {
    Items: named
      .filter(({name}) => name.toLowerCase().includes(wanted))
      .slice(Number(skip), Number(skip) + Number(take))
      .map(({record}) => record),
  };
};

const materialRecord = ({service}: TenantCall, material: TrainingMaterial) => ({
  Id: material.id,
  Name: material.name,
  LastUpdatedByUserId: 11,
  CreatedOn: material.updatedOn,
  UpdatedOn: material.updatedOn,
  Content: material.content && {
    ...material.content,
    Content: material.content.Content.replace(/(^|")(?=\/files\/)/g, `$1${service.address}`),
  },
  Status: 1,
  ReadScope: 0,
});

const findMaterial = ({world, tenant}: TenantCall, wantedId: unknown) => {
  const material = world.training.materials.find(
    ({id, tenantId}) => id === wantedId && tenantId === tenant.id,
  );
  if (!material) {
    throw notFound('The training material');
  }
  return material;
};

const attachedRecord = (call: TenantCall, attached: ContentTrainingMaterial, withName = false) => {
  const {id, name, updatedOn} = findMaterial(call, attached.materialId);
  const readOn = attached.readOn.get(call.account.id) ?? null;
  return {
    Id: attached.id,
    ContentId: attached.contentId,
    ContentName: withName ? findSession(call, attached.contentId).name : null,
    TrainingMaterial: {Id: id, Name: name, Status: 1, UpdatedOn: updatedOn},
    CreatedOn: attached.createdOn,
    Read: readOn !== null,
    ReadOn: readOn,
  };
};

const findAttached = (call: TenantCall, wantedId: unknown) => {
  const attached = call.world.training.attached.find(({id}) => id === wantedId);
  if (!attached) {
    throw notFound('The training material');
  }
  findSession(call, attached.contentId);
  return attached;
};

/** Of one session, or of all in which the caller takes part; the youngest first. */
const attachedTo = (call: TenantCall, contentId: unknown) => {
  const {world, tenant, account} = call;
  const sessionIds = contentId
    ? [findSession(call, Number(contentId)).id]
    : world.sessions
        .filter(
          one =>
            one.tenantId === tenant.id &&
            !one.isDeleted &&
            roleIn(world, one, account.id) !== undefined,
        )
        .map(({id}) => id);
  return world.training.attached
    .filter(one => sessionIds.includes(one.contentId))
    .sort((a, b) => b.createdOn.localeCompare(a.createdOn));
};

const materials = '/article-service/api/training-materials';
const contentMaterials = '/article-service/api/content-training-materials';

export const trainingCalls: Area = ({tenant}) => {
  tenant.get(`${materials}/:id`, call => materialRecord(call, findMaterial(call, call.id('id'))));

  tenant.get(materials, call => {
    const present = attachedTo(call, call.query.contentId).map(({materialId}) => materialId);
    const free = call.world.training.materials.filter(
      ({id, tenantId}) => tenantId === call.tenant.id && !present.includes(id),
    );
    return pageOf(
      call,
      free.map(one => ({name: one.name, record: materialRecord(call, one)})),
    );
  });

  tenant.get(
    `${contentMaterials}/unread/count`,
    call =>
      attachedTo(call, call.query.contentId).filter(({readOn}) => !readOn.has(call.account.id))
        .length,
  );

  tenant.get(`${contentMaterials}/:id`, call =>
    attachedRecord(call, findAttached(call, call.id('id'))),
  );

  tenant.get(contentMaterials, call => {
    const {contentId, fetchContentNames} = call.query;
    return pageOf(
      call,
      attachedTo(call, contentId).map(one => {
        const record = attachedRecord(call, one, fetchContentNames === 'true');
        return {name: record.TrainingMaterial.Name, record};
      }),
    );
  });

  tenant.post(`${contentMaterials}/mark-as-read`, call => {
    const {readOn} = findAttached(call, call.body.ContentTrainingMaterialId);
    readOn.set(call.account.id, new Date().toISOString());
  });

  tenant.post(contentMaterials, call => {
    const {id: materialId} = findMaterial(call, call.body.TrainingMaterialId);
    const {id: contentId} = findSession(call, call.body.ContentId);
    call.world.training.attached.unshift({
      id: call.world.nextId(),
      contentId,
      materialId,
      createdOn: new Date().toISOString(),
      readOn: new Map(),
    });
  });

  tenant.delete(`${contentMaterials}/:id`, call => {
    const gone = findAttached(call, call.id('id'));
    call.world.training.attached = call.world.training.attached.filter(one => one !== gone);
  });
};
