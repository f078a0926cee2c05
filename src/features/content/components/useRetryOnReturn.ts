import { useWhileUncovered } from "@/core/navigation/ViewVisibility";

interface Lists<Place> {
  retry(place: Place): void;
}

/** Asks for content that hasn't come yet, each time that the player comes back to its place. */
export const useRetryOnReturn = <Place>(lists: Lists<Place>, place: Place) =>
  useWhileUncovered(() => lists.retry(place));
