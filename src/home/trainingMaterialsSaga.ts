export function* trainingMaterialsSaga() {}
