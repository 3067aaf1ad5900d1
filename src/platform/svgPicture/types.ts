export type SvgPictureProps = {
  /**
   * An SVG document, drawn at its own size. It may come from outside: nothing in it runs. One that
   * can't be read shows nothing.
   */
  markup: string;
  /** What a screen reader says of it; a picture without is passed over as decoration. */
  label?: string;
};
