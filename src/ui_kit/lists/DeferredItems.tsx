import { type ReactElement, useState } from "react";
import { DeferredMount } from "./DeferredMount";

interface Props {
  readonly items: readonly ReactElement[];
  /** The number of items mounted at once: those visible at the start. */
  readonly first: number;
  /** The number of deferred items that are mounted together. */
  readonly step: number;
}

/** The items of a long row: the visible ones are mounted at once, the others are deferred. */
export function DeferredItems({ items, first, step }: Props) {
  // Fixed at the first render, so that each item stays in the same part and isn't remounted.
  const [seen] = useState(first);
  const parts = Array.from({ length: Math.ceil((items.length - seen) / step) }, (_, part) =>
    items.slice(seen + part * step, seen + (part + 1) * step),
  );
  return (
    <>
      {items.slice(0, seen)}
      {parts.map((part, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a part is its place.
        <DeferredMount key={index}>{part}</DeferredMount>
      ))}
    </>
  );
}
