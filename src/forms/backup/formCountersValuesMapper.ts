import type {FormCounterValue} from '@/core/records/answer';

export type ServerCounterValue = {
  AIObjectId: number;
  ClassesPerSessionCount: number;
  ObjectsPerSessionCount: number;
};

export const formCountersValuesMapper = ({
  data,
}: {
  data: ServerCounterValue[];
}): FormCounterValue[] =>
  data.map(({AIObjectId, ClassesPerSessionCount, ObjectsPerSessionCount}) => ({
    counterValueId: String(AIObjectId),
    aiObjectId: AIObjectId,
    classesPerSessionCount: ClassesPerSessionCount,
    objectsPerSessionCount: ObjectsPerSessionCount,
  }));
