/*
 * Shows text, drop-down, search, stake and limit fields in one section. The plain text fields come
 * from a table and keep what is typed in a small wrapper, one state for each. The other fields
 * have their state in the gallery itself, because something outside the input can change it too,
 * such as the stake buttons, or because a value has to be compared. Nothing leaves the section:
 * searches run into an empty handler.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { CustomButton } from "../buttons/CustomButton";
import { AmountLimitField } from "../fields/AmountLimitField";
import { CustomDropDown } from "../fields/CustomDropDown";
import { CustomTextField, type CustomTextFieldProps } from "../fields/CustomTextField";
import { DudInputFieldWidget } from "../fields/DudInputFieldWidget";
import { SearchTextField } from "../fields/SearchTextField";
import { GallerySection } from "./GallerySection";

/**
 * Swaps the required value for an optional start, since GalleryField holds the current value
 * itself. The label is also the React key, so two entries must not share one.
 */
const fields: readonly (Omit<CustomTextFieldProps, "value"> & { readonly start?: string })[] = [
  { label: "Email", hint: "name@example.com" },
  { label: "First name", start: "Anna" },
  { label: "Password", start: "secret-word", isPassword: true },
  { label: "New password", start: "anna", isValid: false, errorText: "At least 8 characters" },
  { label: "Tax number", start: "4481 0270 91", isEnabled: false, infoTextKey: "FIELDS.CLEAR" },
];

/**
 * Fills handlers that have to be given but have no effect here, such as the one of the disabled
 * region field.
 */
const doNothing = () => undefined;

export function FieldsGallery() {
  // Follows the typed text only; submitting a search changes nothing.
  const [search, setSearch] = useState("");
  // Typing, the three preset buttons and "Max" all write this one text. A button replaces the
  // stake and doesn't add to it: a tap on "10" turns "25.00" into "10".
  const [stake, setStake] = useState("25.00");
  // Starts above both the maximum of 1000 and the remaining 150.5 given below, so the field opens
  // with an amount that is over its limits.
  const [limit, setLimit] = useState("1200");
  // The choose callback opens no list but resolves to the other of two names: from "Northern
  // Isles" it gives "Velmora", and from there "Northern Isles" again.
  const [country, setCountry] = useState<string | undefined>("Northern Isles");
  return (
    <GallerySection title="Fields">
      {fields.map((field) => (
        <GalleryField key={field.label} {...field} />
      ))}
      <CustomDropDown
        label="Country"
        value={country}
        textOf={String}
        choose={async () => (country === "Velmora" ? "Northern Isles" : "Velmora")}
        onChanged={setCountry}
      />
      <CustomDropDown
        label="Region"
        hint="Choose a country first"
        value={undefined}
        textOf={String}
        choose={async () => undefined}
        onChanged={doNothing}
        isEnabled={false}
      />
      <SearchTextField
        value={search}
        onChanged={setSearch}
        onSearch={doNothing}
        hint="Team, league or game"
      />
      <DudInputFieldWidget
        kind="dudAmountInput"
        label="Stake"
        value={stake}
        onChanged={setStake}
        predefinedStakes={
          <View style={styles.stakes}>
            {["5", "10", "25"].map((amount) => (
              <CustomButton
                key={amount}
                style="grey"
                text={amount}
                onTap={() => setStake(amount)}
              />
            ))}
          </View>
        }
        buttons={
          <View style={styles.max}>
            <CustomButton style="grey" text="Max" onTap={() => setStake("1284.50")} />
          </View>
        }
      />
      <AmountLimitField
        limit={{ kind: "deposit", period: "daily" }}
        label="Daily limit"
        value={limit}
        onTextChanged={setLimit}
        minimum={10}
        partnerMinimum={20}
        maximum={1000}
        remaining={150.5}
      />
    </GallerySection>
  );
}

/**
 * Gives a table entry a state of its own. Start is taken out so that it doesn't reach
 * CustomTextField, and value and onChanged come after the spread, so they win over an onChanged in
 * the entry.
 */
function GalleryField({ start = "", ...field }: (typeof fields)[number]) {
  // Read at mount only; a later change of start would not replace the text.
  const [value, setValue] = useState(start);
  return <CustomTextField {...field} value={value} onChanged={setValue} />;
}

const styles = StyleSheet.create({
  max: { width: 80 },
  stakes: { flexDirection: "row", gap: 8, padding: 8 },
});
