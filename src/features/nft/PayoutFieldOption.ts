import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import { isJsonObject } from "@/core/parsing/isJsonObject";
import { readJsonPath } from "@/core/parsing/readJsonPath";
import { lenientList } from "@/core/parsing/readLenient";
import { type Infer, integer, list, object, text } from "@/core/parsing/schemas";

const option = { value: integer(), label: text() };

/** A card or account to which points can be paid out. */
export type PayoutFieldOption = Infer<typeof option>;

const readField = object({ options: lenientList(list(option)) });

/** The options of the form's first field. The backend nests its fields in lists of any depth. */
export function readPayoutOptions(
  answer: Pick<CustomCorvexAnswer, "data">,
): readonly PayoutFieldOption[] {
  let found = readJsonPath(answer, ["details", "fields"], "list")?.[0];
  while (Array.isArray(found)) [found] = found;
  return isJsonObject(found) ? readField(found, "payout field").options : [];
}
