import { useCallback, useState } from "react";
import { useQueuedRender } from "./useQueuedRender";

/** How far beyond the screen rows are drawn, so that a scroll meets none that is missing. */
const drawnAhead = 500;

/**
 * Settings of a `FlashList` for the sake of its first picture: all rows in sight come in one go, and those
 * beyond the screen after them.
 */
export function useInitialRenderProps() {
  const [isLoaded, setLoaded] = useState(false);
  const [isSeen, setSeen] = useState(false);
  useQueuedRender(isLoaded && !isSeen ? 0 : undefined, () => setSeen(true));
  return {
    drawDistance: isSeen ? drawnAhead : 0,
    onLoad: useCallback(() => setLoaded(true), []),
    overrideProps: inOneGo,
  };
}

const inOneGo = { initialDrawBatchSize: 20 };
