/**
 * Texts for the avatar's alerts and notices, kept together because the camera, gallery and
 * container code share some of them.
 */
export const avatarChangedSuccessfullyMessage = 'Profile photo has been changed successfully';
export const cantChangeAvatarErrorMessage = "Can't change avatar. Please, try again";
export const cantRemoveAvatarErrorMessage = "Can't remove avatar. Please, try again";
export const permissionsError = "Permissions aren't granted";
export const removeAvatarQuestion = 'Are you sure you want to delete your profile photo?';
