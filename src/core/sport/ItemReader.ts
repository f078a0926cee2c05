import type { Json, JsonObject } from "@/core/backend/protocol";
import { reportError } from "@/core/diagnostics/reportError";
import { isJsonObject } from "../parsing/isJsonObject";
import { compareByOrder } from "./compareByOrder";

/** Parses an item. Its id is its key in the tree. */
export type ReadItem<Item> = (raw: JsonObject, id: number) => Item;

/** Parses a sport tree item by item. Invalid items are reported and left out; the others stay. */
export class ItemReader {
  /** The errors reported so far: one mistake of the backend can recur in thousands of items. */
  private readonly mistakes = new Set<string>();

  /** All valid items of a level, sorted by `order`. */
  readLevel<Item extends { readonly id: number; readonly order: number }>(
    level: Json | undefined,
    read: ReadItem<Item>,
  ): readonly Item[] {
    if (!isJsonObject(level)) return [];
    const items = Object.keys(level).map((key) => this.read(level, key, read));
    return items.filter((item) => item !== undefined).sort(compareByOrder);
  }

  /** One item of a level; `undefined` if it's missing or invalid. */
  read<Item>(level: JsonObject, key: string, read: ReadItem<Item>): Item | undefined {
    const raw = level[key];
    if (!isJsonObject(raw)) return undefined;
    try {
      return read(raw, readId(key));
    } catch (error) {
      this.report(error);
      return undefined;
    }
  }

  private report(error: unknown) {
    const mistake = String(error);
    if (this.mistakes.has(mistake)) return;
    this.mistakes.add(mistake);
    reportError(error, "sport data");
  }
}

function readId(key: string): number {
  const id = Number(key);
  if (Number.isInteger(id)) return id;
  throw new TypeError("The sport tree holds an item whose id is no number.");
}
