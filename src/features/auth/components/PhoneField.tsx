/*
 * Shows a phone number as two parts: a tappable box with the flag and the country code, and a text
 * field for the national digits. Text that comes into the field passes through `nationalNumber`,
 * which takes off the country code and all separators. The component keeps no state: `value` comes
 * from the parent, and a tap on the box only calls `onPrefixTap`. The result never contains the
 * code, so a full number has to be put together from `countryCode` and the digits.
 */
import type { Ref } from "react";
import { Pressable, StyleSheet, type TextInput, View } from "react-native";
import type { InputFormatter } from "@/core/formats/amountInputFormatters";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { AppText } from "@/ui_kit/AppText";
import { CustomTextField } from "@/ui_kit/CustomTextField";
import { FieldLabel } from "@/ui_kit/FieldLabel";
import { CountryFlag } from "@/ui_kit/flags/CountryFlag";
import { useLeftToRight } from "@/ui_kit/useLeftToRight";

interface Props {
  readonly ref: Ref<TextInput>;
  readonly value: string;
  readonly onChanged: (digits: string) => void;
  readonly onSubmitted: () => void;
  readonly label: string;
  readonly hint: string;
  readonly countryCode: string;
  /** Whose code it is, by its two letters. */
  readonly country: string;
  readonly onPrefixTap: () => void;
}

const mostDigits = 11;

/** Phones like to fill in the whole number, country code included. */
const nationalNumber =
  (countryCode: string): InputFormatter =>
  (_, { text }) => {
    // The code has to go while its plus sign is still there, since afterwards it would look like
    // any other digits. With the code 49, "+49 151 234567" becomes " 151 234567" here and
    // "151234567" below. Without the plus, a leading 49 stays, as a national number may begin that
    // way.
    const national = text.trim().replace(`+${countryCode}`, "");
    // Cuts after the cleaning, so that blanks and dashes don't use up any of the 11 places.
    const digits = national.replace(/\D/g, "").slice(0, mostDigits);
    return { text: digits, caret: digits.length };
  };

/** A phone number of one country, whose code stands before it. */
export function PhoneField({ label, countryCode, country, onPrefixTap, ...field }: Props) {
  const colors = useAppTheme();
  const leftToRight = useLeftToRight();
  return (
    <View>
      <FieldLabel text={label} testID={`CustomTextField_WidgetLabelText_${label}`} />
      <View style={styles.row}>
        <Pressable
          accessible={false}
          tabIndex={-1}
          onPress={onPrefixTap}
          style={[styles.prefix, { borderColor: colors.inactiveBorder }]}
        >
          <CountryFlag code={country} />
          <AppText size="title" maxFontSizeMultiplier={1.2}>
            {leftToRight(`+${countryCode}`)}
          </AppText>
        </Pressable>
        <View style={styles.field}>
          <CustomTextField
            {...field}
            name={`${label} +${countryCode}`}
            formatters={[nationalNumber(countryCode)]}
            inputMode="tel"
            autoComplete="tel-national"
            returnKeyType="next"
            submitBehavior="submit"
          />
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", gap: 8 },
  prefix: {
    height: 40,
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    paddingHorizontal: 8,
    borderWidth: 1,
    borderRadius: 5,
  },
  field: { flex: 1 },
});
