import { useState } from "react";
import type { EventModel } from "@/core/sport/EventModel";

type Outcomes = readonly EventModel[];

/**
 * Prices decide in which order runners are listed first. Then each keeps its place, also one that is
 * withdrawn: nothing moves under a finger. Who comes later comes last.
 */
export function useStableOrder(): (outcomes: Outcomes) => Outcomes {
  const [places] = useState(() => new Map<number, number>());
  const placeOf = ({ id }: EventModel) => places.get(id) ?? 0;
  return (outcomes) => {
    for (const { id } of outcomes) if (!places.has(id)) places.set(id, places.size);
    return [...outcomes].sort((one, other) => placeOf(one) - placeOf(other));
  };
}
