/*
 * Keeps the ids of expanded rows in component state, so they are lost when the page unmounts.
 */
import { useState } from "react";

/** Ids of a page's expanded rows. */
export interface OpenSections {
  readonly has: (id: number) => boolean;
  readonly toggle: (id: number) => void;
}

export function useOpenSections(): OpenSections {
  const [open, setOpen] = useState<readonly number[]>([]);
  return {
    has: (id) => open.includes(id),
    // Starts from the latest state, so several toggles before a render all count.
    toggle: (id) =>
      setOpen((open) => (open.includes(id) ? open.filter((one) => one !== id) : [...open, id])),
  };
}
