import type {JitsiConnectionOptions} from '@/core/records/call';

/** How to reach a video bridge, given its host name. */
export const getJitsiConnectionOptions = (domain: string): JitsiConnectionOptions => ({
  bosh: `https://${domain}/http-bind`,
  hosts: {domain, focus: `focus.${domain}`, muc: `conference.${domain}`},
});
