import AvatarWithInitials, {type AvatarProps} from '@/ui/components/display/AvatarWithInitials';

/** Somebody in a chat. */
export const ChatUserAvatar = (props: AvatarProps) => (
  <AvatarWithInitials size={50} titleStyle={titleStyle} {...props} />
);

const titleStyle = {fontSize: 22};
