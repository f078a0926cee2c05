import type { FrameHost } from "./FrameHost";

/** The pattern may be a part of the text, or has to be all of it. */
type Match = "contains" | "equal";

/** What a link means on one page of a partner. Capital letters make no difference. */
export interface UrlInterceptRule {
  readonly url?: string;
  readonly urlMatch?: Match;
  readonly host?: string;
  readonly hostMatch?: Match;
  /** Without it, the page just doesn't go there. */
  readonly act?: (address: string, frame: FrameHost) => void;
}

/** A rule holds where each pattern that it has matches. */
export const matchesRule = (rule: UrlInterceptRule, address: string): boolean =>
  matchesText(new URL(address).host, rule.host, rule.hostMatch) &&
  matchesText(address, rule.url, rule.urlMatch);

function matchesText(text: string, pattern: string | undefined, match: Match = "contains") {
  if (pattern === undefined) return true;
  const [whole, part] = [text.toUpperCase(), pattern.toUpperCase()];
  return match === "equal" ? whole === part : whole.includes(part);
}
