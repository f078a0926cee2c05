import { useWhileUncovered } from "@/core/navigation/ViewVisibility";

interface Lists<Place> {
  retry(place: Place): void;
}

/** Retries content that failed to load, each time the view that shows it becomes visible again. */
export const useRetryOnReturn = <Place>(lists: Lists<Place>, place: Place) =>
  useWhileUncovered(() => lists.retry(place));
