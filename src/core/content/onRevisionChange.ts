import type { Disposer } from "@/core/state/Disposer";
import type { ContentAudience } from "./ContentAudience";

/** Calls `renew` after a break, for another player and in another language, until the returned end. */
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
