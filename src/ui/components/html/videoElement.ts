type Attributes = Record<string, string | undefined>;

/** Where the film is: named by the element itself or by the first source that names any. */
export const getVideoUrl = (attributes: Attributes, sources: Attributes[]): string | undefined =>
  attributes.src || sources.find(({src}) => src)?.src;

/** As wide as the page, in the element's own proportions; half as high where they are unknown. */
export const getVideoHeight = (attributes: Attributes, contentWidth: number): number => {
  const ratio = Number(attributes.height ?? 150) / Number(attributes.width ?? 300);
  return contentWidth * (Number.isFinite(ratio) && ratio > 0 ? ratio : 0.5);
};
