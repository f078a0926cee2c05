/*
 * Follows the selection in `AvatarController` and hands its path to `AvatarPicture`, so a new
 * choice appears without the parent's help.
 */
import { useController } from "@/core/state/useController";
import { AvatarController } from "../AvatarController";
import { AvatarPicture } from "./AvatarPicture";

interface Props {
  readonly size: number;
}

/** The avatar that the player has chosen. */
export function UserAvatar({ size }: Props) {
  const path = useController(AvatarController, ({ selectedAvatar }) => selectedAvatar);
  return <AvatarPicture path={path} size={size} testID={`UserAvatar_${path}`} />;
}
