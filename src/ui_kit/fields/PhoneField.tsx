import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { useIsRightToLeft } from "@/core/platform/useIsRightToLeft";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { CustomTapArea } from "../buttons/CustomTapArea";
import { CountryFlag } from "../flags/CountryFlag";
import { AppIcon } from "../pictures/AppIcon";
import { AppText } from "../text/AppText";
import { useLeftToRight } from "../text/useLeftToRight";
import { CustomTextField, type CustomTextFieldProps } from "./CustomTextField";
import { FieldLabel } from "./FieldLabel";
import { nationalNumber } from "./nationalNumber";

interface Props extends Omit<CustomTextFieldProps, "name" | "label"> {
  readonly label: string;
  /** ISO code of the country; `undefined` if several share the dial code. */
  readonly country?: string;
  /** Such as "+49". */
  readonly dialCode: string;
  /** The longest number allowed, without the dial code. */
  readonly maxDigits?: number;
  /** Leave it out if all players are from one country. */
  readonly onCodeTap?: () => void;
  readonly labelTestID?: string;
  readonly codeTestID?: string;
}

/** A phone number in two parts: dial code and national number. */
export function PhoneField(props: Props) {
  const { label, country, dialCode, maxDigits = 15, onCodeTap, ...rest } = props;
  const { labelTestID, codeTestID, ...number } = rest;
  const { inputFill: backgroundColor } = useAppTheme();
  const leftToRight = useLeftToRight();
  // Numbers are written from left to right in every language.
  const flexDirection = useIsRightToLeft() ? "row-reverse" : "row";
  return (
    <View>
      <FieldLabel text={label} testID={labelTestID} />
      <View style={[styles.row, { flexDirection }]}>
        <CustomTapArea
          label={translate("PHONE_FIELD.CODE", { code: dialCode })}
          isEnabled={number.isEnabled}
          hitSlop={2}
          onTap={onCodeTap}
          style={[styles.code, { flexDirection, backgroundColor }]}
          testID={codeTestID}
        >
          {country !== undefined && <CountryFlag code={country} />}
          <AppText size="title" color="inputText" maxFontSizeMultiplier={1.2}>
            {leftToRight(dialCode)}
          </AppText>
          {onCodeTap && <AppIcon name="chevronDown" size={12} color="iconSecondary" />}
        </CustomTapArea>
        <View style={styles.number}>
          <CustomTextField
            inputMode="tel"
            autoComplete="tel-national"
            formatters={[nationalNumber(dialCode, maxDigits)]}
            {...number}
            name={`${label} ${dialCode}`}
          />
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { gap: 8 },
  code: { height: 40, alignItems: "center", gap: 8, paddingHorizontal: 8, borderRadius: 5 },
  number: { flex: 1 },
});
