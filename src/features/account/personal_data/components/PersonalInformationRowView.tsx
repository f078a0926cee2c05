import type { PersonalInfoFormModel } from "../PersonalInfoFormModel";
import type { PersonalInfoRow } from "../PersonalInfoRow";
import { PersonalInformationDate } from "./PersonalInformationDate";
import { PersonalInformationEditableDropDown } from "./PersonalInformationEditableDropDown";
import { PersonalInformationEditableString } from "./PersonalInformationEditableString";
import { PersonalInformationItemView } from "./PersonalInformationItemView";

export interface RowProps {
  readonly form: PersonalInfoFormModel;
  readonly row: PersonalInfoRow;
}

const editors = {
  text: PersonalInformationEditableString,
  choice: PersonalInformationEditableDropDown,
  date: PersonalInformationDate,
};

/** One row, with a field where the player may change it. */
export function PersonalInformationRowView({ form, row }: RowProps) {
  if (!row.editor) return <PersonalInformationItemView row={row} />;
  const Editor = editors[row.editor.kind];
  return <Editor form={form} row={row} />;
}
