import type { End } from "@/core/state/End";
import type { ContentAudience } from "./ContentAudience";

/** Calls `renew` after a break, for another player and in another language, until the returned end. */
export function followEdition(
  audience: Pick<ContentAudience, "edition" | "addListener">,
  renew: () => void,
): End {
  let { edition } = audience;
  return audience.addListener(() => {
    if (edition === audience.edition) return;
    edition = audience.edition;
    renew();
  });
}
