import { SportIcon } from "./SportIcon";

interface Props {
  readonly sportId?: number;
  readonly size: number;
}

/** A sport's icon among other quiet marks, with air around it. */
export function SportIconBadge({ sportId = 0, size }: Props) {
  return <SportIcon sportId={sportId} size={size - 4} color="iconSecondary" />;
}
