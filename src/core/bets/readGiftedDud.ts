import type { JsonObject } from "../backend/protocol";
import { snakeCase } from "../parsing/schemas";
import { readList, readObject } from "../sport/readValue";
import { readDudRecord } from "./readDudRecord";

/** A bet that somebody gave to the player. Its fields have other names than those of the history. */
export const readGiftedDud = (gift: JsonObject) =>
  readDudRecord({
    ...rename(gift),
    events: readList(gift.Events).map((event) => rename(readObject(event))),
    // Only whoever placed it can sell it.
    cash_out: undefined,
    is_custom_cashout_allowed: false,
  });

/** "DateTime" as "date_time". What has the usual name already stays. */
const rename = (raw: JsonObject): JsonObject => ({
  ...raw,
  ...Object.fromEntries(
    Object.entries(raw)
      .filter(([key]) => /^[A-Z]/.test(key))
      .map(([key, value]) => [snakeCase(key).slice(1), value]),
  ),
});
