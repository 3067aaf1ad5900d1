import type {FormCounterValue} from '@/core/records/answer';

/** One thing that was found in a picture, and how often. */
export type RecordedCount = {AIObjectId: number; UniqueObjectId: number; ObjectsCount: number};

/** What a record's counters showed when it was saved. */
export const formRecordCounterValuesMapper = (counts: RecordedCount[]): FormCounterValue[] =>
  [...new Set(counts.map(({AIObjectId}) => AIObjectId))].map(aiObjectId => {
    const found = counts.filter(({AIObjectId}) => AIObjectId === aiObjectId);
    return {
      counterValueId: String(aiObjectId),
      aiObjectId,
      classesPerSessionCount: found.reduce((sum, {ObjectsCount}) => sum + ObjectsCount, 0),
      objectsPerSessionCount: new Set(found.map(({UniqueObjectId}) => UniqueObjectId)).size,
    };
  });
