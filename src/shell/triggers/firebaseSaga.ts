export function* firebaseSaga() {}
