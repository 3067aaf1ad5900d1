/** The kinds of map, in the order in which they are offered. The values are what the map's view takes. */
export const MapType = {Standard: 'standard', Hybrid: 'hybrid', Satellite: 'satellite'} as const;
export type MapType = (typeof MapType)[keyof typeof MapType];

export const MapTypeDisplayName: Record<MapType, string> = {
  [MapType.Standard]: 'Standart',
  [MapType.Hybrid]: 'Hybryd',
  [MapType.Satellite]: 'Satellite',
};
