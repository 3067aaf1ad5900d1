/** One person that a search among the users has found. */
export type UserSearchHit = {
  userId: number;
  name: string;
  userName: string;
  avatarUrl?: string | null;
  email: string;
  phoneNumber?: string | null;
  /** The search matched the phone number, so that is what the list shows. */
  isFindByPhone: boolean;
};

export type ServerUserSearchHit = {
  Id: number;
  Name: string;
  UserName: string;
  AvatarUrl?: string | null;
  Email: string;
  PhoneNumber?: string | null;
  IsFindByPhone: boolean;
};

export const searchUserMapper = (user: ServerUserSearchHit): UserSearchHit => ({
  userId: user.Id,
  name: user.Name,
  userName: user.UserName,
  avatarUrl: user.AvatarUrl,
  email: user.Email,
  phoneNumber: user.PhoneNumber,
  isFindByPhone: user.IsFindByPhone,
});
