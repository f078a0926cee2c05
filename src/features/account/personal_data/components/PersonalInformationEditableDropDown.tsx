import { translate } from "@/core/localization/translate";
import { useNotifier } from "@/core/state/useNotifier";
import { CustomOptionField } from "@/ui_kit/fields/CustomOptionField";
import type { RowProps } from "./PersonalInformationRowView";
import { useRowError } from "./useRowError";

/** So many choices want a field to search in. */
const longList = 20;

/** A row whose value is one of a few, or of many. */
export function PersonalInformationEditableDropDown({ form, row }: RowProps) {
  const code = useNotifier(form, (it) => it.textOf(row));
  const options = row.editor?.options ?? [];
  // The backend may have what is none of the choices.
  const unlisted = { code, labelPrefix: "" };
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
