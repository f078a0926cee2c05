import { openSheet } from "@/core/navigation/openPage";
import { CustomDropDown } from "./CustomDropDown";

interface Props<Value> {
  readonly label: string;
  /** Title of the page with the options; the label by default. */
  readonly pageTitle?: string;
  readonly hint?: string;
  readonly options: readonly Value[];
  readonly value: Value | undefined;
  readonly labelOf: (option: Value) => string;
  /** Compares two options; `Object.is` by default. */
  readonly isSame?: (one: Value, other: Value) => boolean;
  readonly isEnabled?: boolean;
  readonly errorText?: string;
  readonly isSearchable?: boolean;
  readonly onChanged: (value: Value) => void;
  readonly labelTestID?: string;
  readonly testID?: string;
  /** Prefix of the test ids on the page with the options. */
  readonly pageTestName?: string;
  /** An option's name in test ids; its label by default. */
  readonly testNameOf?: (option: Value) => string;
}

/** A field with more options than fit on the screen; they open on a page of their own. */
export function CustomOptionField<Value>(props: Props<Value>) {
  const { label, pageTitle = label, hint, options, value, labelOf, isSame = Object.is } = props;
  const { isSearchable, isEnabled, errorText, onChanged } = props;
  const { pageTestName, testNameOf = labelOf } = props;
  const choose = async () => {
    const selected =
      value === undefined ? -1 : options.findIndex((option) => isSame(option, value));
    const position = await openSheet("SelectPage", {
      title: pageTitle,
      options: options.map(labelOf),
      selected: selected < 0 ? undefined : selected,
      isSearchable,
      testIDs: pageTestName
        ? {
            title: `${pageTestName}_TITLE`,
            options: options.map(
              (option, index) =>
                `${pageTestName}_${testNameOf(option)}_(isSelected=${index === selected})`,
            ),
          }
        : undefined,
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
      hint={hint}
      isEnabled={isEnabled}
      errorText={errorText}
      labelTestID={props.labelTestID}
      testID={props.testID}
    />
  );
}
