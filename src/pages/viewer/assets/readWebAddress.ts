/** What comes from a page's record may open only as a web page, never as a script or another app. */
export const readWebAddress = (text: string | null, tourHost: string) => {
  if (!text || !URL.canParse(text)) {
    return {isTour: false};
  }
  const {protocol, host, searchParams} = new URL(text);
  return {
    address: /^https?:$/.test(protocol) ? text : undefined,
    isTour: host === tourHost && Boolean(searchParams.get('m')),
  };
};
