export type Position = {latitude: number; longitude: number};
export type GetPosition = () => Promise<Position>;
