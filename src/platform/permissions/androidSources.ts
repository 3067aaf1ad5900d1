export type Answer = {granted: boolean; canAskAgain: boolean};
export type Source = {check(): Promise<Answer>; request(): Promise<Answer>};

/** What only Android asks for. */
export const androidSources: Record<'phone' | 'storage', Source | null> = {
  phone: null,
  storage: null,
};
