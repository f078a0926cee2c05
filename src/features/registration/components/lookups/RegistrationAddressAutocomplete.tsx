/*
 * Shows an address input with a list of suggestions under it. Each typed text goes two ways: into
 * the form field, so that it counts even if no suggestion is chosen, and to the lookup controller.
 * The controller's suggestions come back through `useNotifier` and are drawn while there are any.
 * A tap hands the suggestion to the controller together with the whole form, as it may fill in
 * other fields too.
 */
import { ScrollView, StyleSheet, View } from "react-native";
import { useNotifier } from "@/core/state/useNotifier";
import { usePageController } from "@/core/state/usePageController";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { AppText } from "@/ui_kit/text/AppText";
import { AddressLookupController } from "../../lookups/AddressLookupController";
import type { FieldViewProps } from "../fields/FieldViewProps";
import { FormTextField } from "../fields/FormTextField";

/** An address, with suggestions that fill in the rest of it. */
export function RegistrationAddressAutocomplete(props: FieldViewProps) {
  const { field, form } = props;
  const lookup = usePageController(AddressLookupController, (lookup) => lookup.start());
  const suggestions = useNotifier(lookup, ({ suggestions }) => suggestions);
  const { surface: backgroundColor, divider: borderColor } = useAppTheme();
  // The list has to accept taps while the keyboard is open: with "handled", a tap on a row chooses
  // it instead of only closing the keyboard.
  return (
    <View>
      <FormTextField
        {...props}
        maxLength={85}
        onChanged={(text) => {
          field.setValue(text);
          lookup.type(text);
        }}
      />
      {suggestions.length > 0 && (
        <ScrollView
          nestedScrollEnabled
          keyboardShouldPersistTaps="handled"
          style={[styles.list, { backgroundColor }]}
        >
          {suggestions.map((suggestion, index) => (
            <CustomTapArea
              // biome-ignore lint/suspicious/noArrayIndexKey: the service may name a place twice.
              key={index}
              onTap={() => lookup.choose(suggestion, form)}
              style={[styles.row, index > 0 && { borderTopWidth: 1, borderColor }]}
            >
              <AppText numberOfLines={2}>{suggestion.fullText}</AppText>
            </CustomTapArea>
          ))}
        </ScrollView>
      )}
    </View>
  );
}

/**
 * Four rows of the least height fit into the list (4 × 48 = 192 of 200); further ones are reached
 * by scrolling inside it.
 */
const styles = StyleSheet.create({
  list: { maxHeight: 200, marginTop: 4, borderRadius: 5 },
  row: { minHeight: 48, justifyContent: "center", paddingHorizontal: 8, paddingVertical: 4 },
});
