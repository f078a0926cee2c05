import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import { isJsonObject } from "@/core/parsing/isJsonObject";
import { objectsOf } from "@/core/parsing/listOf";
import { readJsonPath } from "@/core/parsing/readJsonPath";
import { toText } from "@/core/parsing/singleValues";

/** A market of a game that is over. */
export interface EventResultLine {
  readonly lineName: string;
  /** The outcomes that won. */
  readonly events: readonly string[];
}

/** The markets of an answer that have a winning outcome. Those of the same name are merged. */
export function parseEventResultLines(answer: CustomCorvexAnswer): readonly EventResultLine[] {
  const lines = new Map<string, string[]>();
  for (const { line_name, events } of objectsOf(readJsonPath(answer, ["lines", "line"], "list"))) {
    const names = isJsonObject(events) ? events.event_name : undefined;
    const event = toText(Array.isArray(names) ? names[0] : undefined);
    if (event === "") continue;
    const lineName = toText(line_name);
    lines.set(lineName, [...(lines.get(lineName) ?? []), event]);
  }
  return Array.from(lines, ([lineName, events]) => ({ lineName, events }));
}
