import { openSheet } from "@/core/navigation/openPage";
import { CustomDropDown } from "./CustomDropDown";

interface Props<Value> {
  readonly label: string;
  readonly options: readonly Value[];
  readonly value: Value;
  readonly labelOf: (option: Value) => string;
  readonly isSame: (one: Value, other: Value) => boolean;
  readonly isSearchable?: boolean;
  readonly onChanged: (value: Value) => void;
}

/** One of more choices than can be in sight at once. */
export function CustomOptionField<Value>(props: Props<Value>) {
  const { label, options, value, labelOf, isSame, isSearchable, onChanged } = props;
  const choose = async () => {
    const selected = options.findIndex((option) => isSame(option, value));
    const position = await openSheet("SelectPage", {
      title: label,
      options: options.map(labelOf),
      selected: selected < 0 ? undefined : selected,
      isSearchable,
    });
    return position === undefined ? undefined : options[position];
  };
  return (
    <CustomDropDown
      label={label}
      value={value}
      textOf={labelOf}
      choose={choose}
      onChanged={onChanged}
    />
  );
}
