import type { Json, JsonObject } from "@/core/backend/protocol";
import { reportError } from "@/core/diagnostics/reportError";
import { isJsonObject } from "../parsing/isJsonObject";
import { compareByOrder } from "./compareByOrder";

/** Reads an item from its map. Its id is the key under which the tree has it. */
export type ReadItem<Item> = (raw: JsonObject, id: number) => Item;

/** Reads a tree item by item. One that makes no sense is left out, and all others are there. */
export class ItemReader {
  /** The backend repeats its mistakes in thousands of items. Each is reported once. */
  private readonly mistakes = new Set<string>();

  /** All items of a level, in their order. */
  readLevel<Item extends { readonly id: number; readonly order: number }>(
    level: Json | undefined,
    read: ReadItem<Item>,
  ): readonly Item[] {
    if (!isJsonObject(level)) return [];
    const items = Object.keys(level).map((key) => this.read(level, key, read));
    return items.filter((item) => item !== undefined).sort(compareByOrder);
  }

  /** One item of a level, if it is there. */
  read<Item>(level: JsonObject, key: string, read: ReadItem<Item>): Item | undefined {
    const map = level[key];
    if (!isJsonObject(map)) return undefined;
    try {
      return read(map, readId(key));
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
