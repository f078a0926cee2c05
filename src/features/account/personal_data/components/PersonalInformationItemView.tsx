/*
 * Shows one personal data row as a fixed label and value, and reuses the shown texts in the test
 * IDs.
 */
import { translate } from "@/core/localization/translate";
import { FixedValue } from "@/ui_kit/fields/FixedValue";
import type { PersonalInfoRow } from "../PersonalInfoRow";

/** A row that can only be read. */
export function PersonalInformationItemView({ row }: { readonly row: PersonalInfoRow }) {
  const title = translate(row.title);
  // With `||`, an empty string falls through like a missing value, so the field shows "-".
  const value = row.display || row.value || "-";
  return (
    <FixedValue
      label={title}
      value={value}
      labelTestID={`PersonalInformationItemView_Title_${title}`}
      valueTestID={`PersonalInformationItemView_Value_${value}`}
    />
  );
}
