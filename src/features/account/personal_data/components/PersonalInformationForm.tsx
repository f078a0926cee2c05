import type { Ref } from "react";
import { StyleSheet, type TextInput, useWindowDimensions, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { useNotifier } from "@/core/state/useNotifier";
import { CustomTextField } from "@/ui_kit/fields/CustomTextField";
import type { PersonalInfoFormModel } from "../PersonalInfoFormModel";
import type { PersonalInfoRow } from "../PersonalInfoRow";
import { PersonalInformationRowView } from "./PersonalInformationRowView";

interface Props {
  readonly form: PersonalInfoFormModel;
  readonly passwordInput: Ref<TextInput>;
  readonly onSubmitted: () => void;
}

/** Two of them share a line, as long as they can only be read. */
const short = new Set<PersonalInfoRow["key"]>([
  ...(["id", "username", "firstName", "lastName", "gender", "birthDate"] as const),
]);

/** All that the site shows of the player, and below it the password that saves changes. */
export function PersonalInformationForm({ form, passwordInput, onSubmitted }: Props) {
  const rows = useNotifier(form, (it) => it.rows);
  const anyChanged = useNotifier(form, (it) => it.anyChanged);
  const password = useNotifier(form, (it) => it.password);
  // In large letters, names and dates would break in their middle.
  const hasHalves = useWindowDimensions().fontScale <= 1.2;
  const passwordTitle = translate("USER.USER_PAGE.PERSONAL_INFORMATION.PASSWORD_TITLE");
  return (
    <View style={styles.rows}>
      {rows
        .filter(({ enabled }) => enabled)
        .map((row) => (
          <View
            key={row.title}
            style={hasHalves && !row.editor && short.has(row.key) ? styles.half : styles.row}
          >
            <PersonalInformationRowView form={form} row={row} />
          </View>
        ))}
      {anyChanged && (
        <View style={styles.row}>
          <CustomTextField
            ref={passwordInput}
            isPassword
            label={passwordTitle}
            labelTestID={`PersonalInformationForm_Text_${passwordTitle}`}
            value={password}
            onChanged={(text) => form.setPassword(text)}
            onSubmitted={onSubmitted}
            maxLength={50}
            autoComplete="current-password"
            returnKeyType="done"
          />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  rows: { flexDirection: "row", flexWrap: "wrap", rowGap: 16 },
  row: { width: "100%" },
  half: { width: "50%" },
});
