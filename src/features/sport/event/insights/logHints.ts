import { log } from "@/core/diagnostics/log";

type Facts = Readonly<Record<string, unknown>>;
type Part = "console" | "iframe" | "ids" | "prematch" | "section" | "visibility" | "webview";

/** `{ live: 3, total: 5 }` → "live=3, total=5" */
export const formatFacts = (facts: Facts): string =>
  Object.entries(facts)
    .map(([name, value]) => `${name}=${value}`)
    .join(", ");

/** Logs why a game has hints or not, for debugging. */
export const logHints = (part: Part, text: string) => log(`DudInsights][${part}`, text);

let lastView = 0;

/** A new number for each mounted view of hints, to tell the views apart in the log. */
export const nextHintsView = (): number => ++lastView;
