export type WebPageProps = {
  address: string;
  /** What a screen reader calls the page. */
  title: string;
  /**
   * A page that talks with the app: its texts come here, and what is given back goes to its function
   * `onMessageFromMobile`. Only the page itself is heard, and it can't lead to another place.
   */
  onMessage?: (text: string) => string | undefined;
};
