import { translate } from "@/core/localization/translate";
import { useNotifier } from "@/core/state/useNotifier";
import type { PersonalInfoFormModel } from "../PersonalInfoFormModel";
import type { PersonalInfoRow } from "../PersonalInfoRow";

/** The error of a row, once the player has tried to save it. */
export function useRowError(form: PersonalInfoFormModel, row: PersonalInfoRow): string | undefined {
  const isValid = useNotifier(form, (it) => it.isValid(row));
  const error = isValid ? undefined : row.editor?.findError(form.textOf(row));
  return error && translate(error.key, error.args);
}
