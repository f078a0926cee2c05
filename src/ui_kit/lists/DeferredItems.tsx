import { type ReactElement, useState } from "react";
import { DeferredMount } from "./DeferredMount";

interface Props {
  readonly items: readonly ReactElement[];
  /** So many are in sight: they come at once. */
  readonly first: number;
  /** So many of the others come together. */
  readonly step: number;
}

/** Items in a long row. What isn't in sight yet is drawn part by part. */
export function DeferredItems({ items, first, step }: Props) {
  // Whatever happens to the row, each item stays with its part.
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
