import { useWhileUncovered } from "@/core/navigation/ViewVisibility";

interface Lists<Place> {
  retry(place: Place): void;
}

/** Retries content that hasn't loaded yet, each time the player comes back to its place. */
export const useRetryOnReturn = <Place>(lists: Lists<Place>, place: Place) =>
  useWhileUncovered(() => lists.retry(place));
