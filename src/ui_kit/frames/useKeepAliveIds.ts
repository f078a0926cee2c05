import { useState } from "react";

/** How many pages stay mounted: slow phones take too long to mount them again. */
const maxKept = 5;

/** The ids of the pages that were shown last, the present one first. */
export function useKeepAliveIds(shownId: number | undefined): readonly number[] {
  const [kept, setKept] = useState<readonly number[]>([]);
  if (shownId === undefined || shownId === kept[0]) return kept;
  const next = [shownId, ...kept.filter((id) => id !== shownId)].slice(0, maxKept);
  setKept(next);
  return next;
}
