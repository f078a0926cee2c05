import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import { isMap } from "@/core/parsing/isMap";
import { group, integer, list, text, type ValueOf } from "@/core/parsing/kinds";
import { listOfReadable } from "@/core/parsing/readEach";
import { readJsonPath } from "@/core/parsing/readJsonPath";

const option = { value: integer(), label: text() };

/** A card or account to which points can be paid out. */
export type PayoutFieldOption = ValueOf<typeof option>;

const readField = group({ options: listOfReadable(list(option)) });

/** The first field of the form that the backend would have the player fill in, however deep it lies. */
export function readPayoutOptions(
  answer: Pick<CustomCorvexAnswer, "data">,
): readonly PayoutFieldOption[] {
  let found = readJsonPath(answer, ["details", "fields"], "list")?.[0];
  while (Array.isArray(found)) [found] = found;
  return isMap(found) ? readField(found, "payout field").options : [];
}
