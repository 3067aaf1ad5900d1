export type Links = {
  /** The link that started the app, if one did. */
  getInitialLink(): Promise<string | null>;
  onLink(listener: (url: string) => void): () => void;
  canOpen(url: string): Promise<boolean>;
  /** Opens a web page, a mail, a phone number or another app. */
  open(url: string): Promise<void>;
  /** Opens a web page over the app where the phone can, else in its browser. */
  openPage(url: string): Promise<void>;
};
