import { useState } from "react";

/** Pages take a slow phone too long to build anew. So many stay as the player left them. */
const maxKept = 5;

/** The ids of the pages that were shown last, the present one first. */
export function useKeepAliveIds(shownId: number | undefined): readonly number[] {
  const [kept, setKept] = useState<readonly number[]>([]);
  if (shownId === undefined || shownId === kept[0]) return kept;
  const next = [shownId, ...kept.filter((id) => id !== shownId)].slice(0, maxKept);
  setKept(next);
  return next;
}
