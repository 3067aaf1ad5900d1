export function* processingSaga() {}
