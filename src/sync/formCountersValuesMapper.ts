/**
 * Renames the service's counter records to the app's own fields and leaves the counts unchanged;
 * the object id also serves as a string key, so `AIObjectId` 5 gives `counterValueId` '5' beside
 * `aiObjectId` 5.
 */
export type ServerCounterValue = {
  AIObjectId: number;
  ClassesPerSessionCount: number;
  ObjectsPerSessionCount: number;
};

/** How often an object was found in the session so far. */
export type FormCounterValue = {
  counterValueId: string;
  aiObjectId: number;
  classesPerSessionCount: number;
  objectsPerSessionCount: number;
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
