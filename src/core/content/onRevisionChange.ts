import type { Disposer } from "@/core/state/Disposer";
import type { ContentAudience } from "./ContentAudience";

/** Calls `renew` when content must reload: see `ContentAudience.revision`. Returns a disposer. */
export function onRevisionChange(
  audience: Pick<ContentAudience, "revision" | "addListener">,
  renew: () => void,
): Disposer {
  let { revision } = audience;
  return audience.addListener(() => {
    if (revision === audience.revision) return;
    revision = audience.revision;
    renew();
  });
}
