export type ServerPrivacyPolicy = {Id: number; IsAccepted: boolean; Name: string; Text: string};

export type PrivacyPolicyItem = {
  privacyPolicyId: number;
  /** The user has agreed to it before. */
  isAccepted: boolean;
  isFirst: boolean;
  isLast: boolean;
  name: string;
  /** HTML. */
  text: string;
};

export const privacyPolicyListMapper = (policies: ServerPrivacyPolicy[]): PrivacyPolicyItem[] =>
  policies.map(({Id, IsAccepted, Name, Text}, index) => ({
    privacyPolicyId: Id,
    isAccepted: IsAccepted,
    isFirst: index === 0,
    isLast: index === policies.length - 1,
    name: Name,
    text: Text,
  }));
