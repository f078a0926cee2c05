import type { NavigationValue } from "@/core/navigation/navigationValues";
import { sportInfoFor } from "@/core/sport/catalog/sportInfoFor";

/**
 * The sport selected by a navigation value: by its id, by its alias from a link, or by its index.
 * Returns the first one if there's no such sport.
 */
export function findSelectedSport<Sport extends { readonly id: number }>(
  { index = 0, id, key }: NavigationValue,
  sports: readonly Sport[],
): Sport | undefined {
  if (id !== undefined) return sports.find((sport) => sport.id === id) ?? sports[0];
  if (key !== undefined) {
    return sports.find((sport) => sportInfoFor(sport.id).alias === key) ?? sports[0];
  }
  return sports[Math.min(Math.max(index, 0), sports.length - 1)];
}
