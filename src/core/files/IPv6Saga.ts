export function* IPv6Saga() {}
