import { type ReactNode, startTransition, useState } from "react";
import { useTurn } from "./useTurn";

interface Props {
  /** As high as what comes: nothing moves for it. */
  readonly meanwhile?: ReactNode;
  /** It comes with the page, and the others after it. */
  readonly isFirst?: boolean;
  /** It goes before what the player can't see yet. */
  readonly isInSight?: boolean;
  readonly children: ReactNode;
}

/** Draws one part of a long page after the other, so that a finger never waits for all of them. */
export function InTurn({ meanwhile = null, isFirst = false, isInSight, children }: Props) {
  const [isDrawn, setDrawn] = useState(isFirst);
  // React pauses it for a finger. Only what is new may be drawn so: a `FlashList` that gets other rows
  // meanwhile would lose count of them.
  const draw = () => startTransition(() => setDrawn(true));
  useTurn(isDrawn ? undefined : 0, draw, isInSight);
  return isDrawn ? children : meanwhile;
}
