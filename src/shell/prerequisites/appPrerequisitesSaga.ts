export function* appPrerequisitesSaga() {}
