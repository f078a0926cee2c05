import { useState } from "react";
import type { EventModel } from "@/core/sport/EventModel";

type Outcomes = readonly EventModel[];

/**
 * Keeps runners in the order in which they were first listed. Neither new prices nor withdrawals change
 * it, so that nothing moves under the finger. New runners come last.
 */
export function useStableOrder(): (outcomes: Outcomes) => Outcomes {
  const [places] = useState(() => new Map<number, number>());
  const placeOf = ({ id }: EventModel) => places.get(id) ?? 0;
  return (outcomes) => {
    for (const { id } of outcomes) if (!places.has(id)) places.set(id, places.size);
    return [...outcomes].sort((one, other) => placeOf(one) - placeOf(other));
  };
}
