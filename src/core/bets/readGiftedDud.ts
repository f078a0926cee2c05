import type { JsonObject } from "../backend/protocol";
import { snakeCase } from "../parsing/schemas";
import { readList, readObject } from "../sport/readValue";
import { readDudRecord } from "./readDudRecord";

/** Reads a bet received as a gift. Its fields are named differently from those of the bet history. */
export const readGiftedDud = (gift: JsonObject) =>
  readDudRecord({
    ...rename(gift),
    events: readList(gift.Events).map((event) => rename(readObject(event))),
    // Only the player who placed it can sell it.
    cash_out: undefined,
    is_custom_cashout_allowed: false,
  });

/** "DateTime" becomes "date_time". Names that are in that form already stay. */
const rename = (raw: JsonObject): JsonObject => ({
  ...raw,
  ...Object.fromEntries(
    Object.entries(raw)
      .filter(([key]) => /^[A-Z]/.test(key))
      .map(([key, value]) => [snakeCase(key).slice(1), value]),
  ),
});
