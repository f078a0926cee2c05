import { type ReactNode, useState } from "react";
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
  useTurn(isDrawn ? undefined : 0, () => setDrawn(true), isInSight);
  return isDrawn ? children : meanwhile;
}
