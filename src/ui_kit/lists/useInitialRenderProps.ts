import { useCallback, useState } from "react";
import { useQueuedRender } from "./useQueuedRender";

/** How far beyond the screen rows are rendered, in points, so that scrolling shows no gaps. */
const rowsAhead = 500;

/**
 * `FlashList` props for a fast first render: all visible rows in one pass, those off the screen later.
 */
export function useInitialRenderProps() {
  const [isLoaded, setLoaded] = useState(false);
  const [isSeen, setSeen] = useState(false);
  useQueuedRender(isLoaded && !isSeen ? 0 : undefined, () => setSeen(true));
  return {
    drawDistance: isSeen ? rowsAhead : 0,
    onLoad: useCallback(() => setLoaded(true), []),
    overrideProps: inOneGo,
  };
}

const inOneGo = { initialDrawBatchSize: 20 };
