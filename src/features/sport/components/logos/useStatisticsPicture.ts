/*
 * Returns a picture at once if `statisticsPictures` already has it; otherwise an effect loads it
 * and puts it in state, which renders again.
 */
import { useEffect, useState } from "react";
import { statisticsPictures } from "./statisticsPictures";

/** The picture at this path; `undefined` until it has loaded. */
export function useStatisticsPicture(path: string | undefined): string | undefined {
  const [loaded, setLoaded] = useState<{ readonly path: string; readonly picture?: string }>();

  useEffect(() => {
    if (!path || statisticsPictures.find(path)) return;
    let isWanted = true;
    statisticsPictures.load(path).then((picture) => {
      if (isWanted) setLoaded({ path, picture });
    });
    return () => {
      isWanted = false;
    };
  }, [path]);

  if (!path) return undefined;
  // `loaded` may still belong to the previous path, so it only counts if the paths match.
  return statisticsPictures.find(path) ?? (loaded?.path === path ? loaded.picture : undefined);
}
