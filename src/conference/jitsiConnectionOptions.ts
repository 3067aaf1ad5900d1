/** How to reach a video bridge, given its host name. */
export const getJitsiConnectionOptions = (domain: string) => ({
  bosh: `https://${domain}/http-bind`,
  hosts: {domain, focus: `focus.${domain}`, muc: `conference.${domain}`},
});
