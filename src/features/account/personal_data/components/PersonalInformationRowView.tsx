/*
 * Picks how one row of the personal data form appears: fixed text if the row has no editor,
 * otherwise the input for its editor's kind. The inputs keep no text of their own. They read it
 * from the shared form with `textOf`, hand each change back through `form.type`, and get their
 * error text from `useRowError`.
 */
import { translate } from "@/core/localization/translate";
import { useNotifier } from "@/core/state/useNotifier";
import { isCalendarDay } from "@/core/time/calendarDays";
import { CustomDateField } from "@/ui_kit/fields/CustomDateField";
import { CustomOptionField } from "@/ui_kit/fields/CustomOptionField";
import { FixedValue } from "@/ui_kit/fields/FixedValue";
import type { PersonalInfoFormModel } from "../PersonalInfoFormModel";
import type { PersonalInfoRow } from "../PersonalInfoRow";
import { PersonalInformationEditableString } from "./PersonalInformationEditableString";
import { useRowError } from "./useRowError";

export interface RowProps {
  readonly form: PersonalInfoFormModel;
  readonly row: PersonalInfoRow;
}

/**
 * Keyed by `row.editor.kind`, so a new kind needs an entry here. The components are function
 * declarations further down, which are hoisted and can therefore be named before their place in
 * the file.
 */
const editors = {
  text: PersonalInformationEditableString,
  choice: PersonalInformationEditableDropDown,
  date: PersonalInformationDate,
};

/** A row, with an input if it can be edited. */
export function PersonalInformationRowView({ form, row }: RowProps) {
  // This return also narrows the type: after it, `row.editor` is known to exist.
  if (!row.editor) return <PersonalInformationItemView row={row} />;
  const Editor = editors[row.editor.kind];
  return <Editor form={form} row={row} />;
}

/** A read-only row. */
function PersonalInformationItemView({ row }: { readonly row: PersonalInfoRow }) {
  const title = translate(row.title);
  // The display text wins over the raw value, and a row with neither shows "-".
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

/** From this number of options on, the list has a search field. */
const longList = 20;

/** A row with a list of options. */
function PersonalInformationEditableDropDown({ form, row }: RowProps) {
  // Follows the form's text, not `row.value`, so a choice that isn't saved yet is shown.
  const code = useNotifier(form, (it) => it.textOf(row));
  const options = row.editor?.options ?? [];
  // The saved value may not be among the options.
  const unlisted = { code, labelPrefix: "" };
  // The value has three cases: a code among the options gives that option, another code gives
  // `unlisted`, and an empty code gives undefined, so that nothing is chosen. `labelOf` recognises
  // `unlisted` by identity and shows the row's display text or the bare code, since there may be
  // no translation for it.
  return (
    <CustomOptionField
      label={translate(row.title)}
      hint={translate("USER.USER_PAGE.PERSONAL_INFORMATION.CHOOSE")}
      options={options}
      value={options.find((option) => option.code === code) ?? (code ? unlisted : undefined)}
      labelOf={(option) =>
        option === unlisted ? row.display || code : translate(`${option.labelPrefix}${option.code}`)
      }
      isSame={(one, other) => one.code === other.code}
      isSearchable={options.length > longList}
      errorText={useRowError(form, row)}
      onChanged={(option) => form.type(row, option.code)}
      labelTestID={`PersonalInformationEditableDropDown_Text_${translate(row.title)}`}
    />
  );
}

/** A row with a date. */
function PersonalInformationDate({ form, row }: RowProps) {
  const text = useNotifier(form, (it) => it.textOf(row));
  // Text that isn't a calendar day, such as an empty string, reaches the field as undefined
  // instead of as a broken date.
  return (
    <CustomDateField
      label={translate(row.title)}
      value={isCalendarDay(text) ? text : undefined}
      errorText={useRowError(form, row)}
      onChanged={(day) => form.type(row, day)}
    />
  );
}
