import { log } from "@/core/diagnostics/log";

type Facts = Readonly<Record<string, unknown>>;
type Part = "console" | "iframe" | "ids" | "prematch" | "section" | "visibility" | "webview";

/** `{ live: 3, total: 5 }` → "live=3, total=5" */
export const writeFacts = (facts: Facts): string =>
  Object.entries(facts)
    .map(([name, value]) => `${name}=${value}`)
    .join(", ");

/** A line about the hints, for whoever looks for why a game has none. */
export const noteHints = (part: Part, text: string) => log(`DudInsights][${part}`, text);

let lastView = 0;

/** By this number the log tells one view of a game's hints from the next. */
export const nextHintsView = (): number => ++lastView;
