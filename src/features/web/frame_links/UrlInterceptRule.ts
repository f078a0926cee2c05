import type { FrameHost } from "./FrameHost";

/** Whether a pattern must be the whole address or host, or only a part of it. */
type Match = "contains" | "equal";

/** How the app handles a link on one of the partner's pages. The patterns ignore the letter case. */
export interface UrlInterceptRule {
  readonly url?: string;
  readonly urlMatch?: Match;
  readonly host?: string;
  readonly hostMatch?: Match;
  /** Without it, the link is only blocked. */
  readonly act?: (address: string, frame: FrameHost) => void;
}

/** A rule applies if all the patterns that it has match. */
export const matchesRule = (rule: UrlInterceptRule, address: string): boolean =>
  matchesText(new URL(address).host, rule.host, rule.hostMatch) &&
  matchesText(address, rule.url, rule.urlMatch);

function matchesText(text: string, pattern: string | undefined, match: Match = "contains") {
  if (pattern === undefined) return true;
  const [whole, part] = [text.toUpperCase(), pattern.toUpperCase()];
  return match === "equal" ? whole === part : whole.includes(part);
}
