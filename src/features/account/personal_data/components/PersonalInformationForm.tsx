/*
 * Lays out the enabled rows of the form model and adds what saving calls for. While something is
 * changed, a password field appears below the rows, with a warning if the save will lock fields. A
 * note with a link to the support follows the first group of locked rows. All input goes into the
 * model; the save itself is left to onSubmitted.
 */
import { Fragment, type Ref } from "react";
import { StyleSheet, type TextInput, useWindowDimensions, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { openHelpPage } from "@/core/navigation/pageOpeners";
import { useNotifier } from "@/core/state/useNotifier";
import { CustomTextField } from "@/ui_kit/fields/CustomTextField";
import { AppText } from "@/ui_kit/text/AppText";
import { LinkedText } from "@/ui_kit/text/LinkedText";
import type { PersonalInfoFormModel } from "../PersonalInfoFormModel";
import { isLocked, type PersonalInfoRow } from "../PersonalInfoRow";
import { PersonalInformationRowView } from "./PersonalInformationRowView";

interface Props {
  readonly form: PersonalInfoFormModel;
  /**
   * Lets the parent reach the password field. The field is mounted only while there are changes,
   * so the ref can be empty.
   */
  readonly passwordInput: Ref<TextInput>;
  readonly onSubmitted: () => void;
}

/** Read-only rows that fit side by side. */
const short = new Set<PersonalInfoRow["key"]>([
  ...(["id", "username", "firstName", "lastName", "gender", "birthDate"] as const),
]);

const textOf = (name: string, args?: Readonly<Record<string, string>>) =>
  translate(`USER.USER_PAGE.PERSONAL_INFORMATION.${name}`, args);

/** The player's data, and below them the password that is needed to save changes. */
export function PersonalInformationForm({ form, passwordInput, onSubmitted }: Props) {
  // Filtered here and not in the model, so the indexes below count visible rows only.
  const rows = useNotifier(form, (it) => it.rows).filter(({ enabled }) => enabled);
  const anyChanged = useNotifier(form, (it) => it.anyChanged);
  const password = useNotifier(form, (it) => it.password);
  // Joined within the selector, so that it yields a string, which is equal for equal titles, and
  // not a new array each time.
  const lockingFields = useNotifier(form, ({ lockingRows }) =>
    lockingRows.map(({ title }) => translate(title)).join(", "),
  );
  // At a large font size, names and dates would wrap in the middle.
  const hasHalves = useWindowDimensions().fontScale <= 1.2;
  const passwordTitle = textOf("PASSWORD_TITLE");
  // Takes the filtered rows, because the result is compared with the index in the list drawn
  // below.
  const helpIndex = findHelpIndex(rows);
  return (
    <View style={styles.rows}>
      {rows.map((row, index) => (
        <Fragment key={row.title}>
          <View style={hasHalves && !row.editor && short.has(row.key) ? styles.half : styles.row}>
            <PersonalInformationRowView form={form} row={row} />
          </View>
          {index === helpIndex && (
            <LinkedText
              size="small"
              color="textSecondary"
              text={textOf("LOCKED")}
              onLink={openHelpPage}
              style={styles.note}
            />
          )}
        </Fragment>
      ))}
      {anyChanged && (
        <View style={styles.row}>
          {lockingFields !== "" && (
            <AppText size="small" style={[styles.note, styles.warning]}>
              {textOf("LOCKS", { fields: lockingFields })}
            </AppText>
          )}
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

/**
 * Index of the row below which the support is offered: the last one of the read-only rows that follow
 * the first locked one; -1 if no row is locked.
 */
function findHelpIndex(rows: readonly PersonalInfoRow[]): number {
  // Example: with an editable row, a locked one, another read-only one and an editable one, first
  // is 1. Index 1 is passed over as a read-only row follows, and 2 is the result, so the note
  // doesn't split the group.
  const first = rows.findIndex(isLocked);
  return rows.findIndex((_, index) => first >= 0 && index >= first && !isFixed(rows[index + 1]));
}

/**
 * Past the end of the list there is no row, which counts as not fixed, so a group that reaches the
 * end gets its note after the last row.
 */
const isFixed = (row: PersonalInfoRow | undefined) => row !== undefined && !row.editor;

/**
 * Two halves share a line because the container wraps; the note takes the full width and so starts
 * a line of its own.
 */
const styles = StyleSheet.create({
  rows: { flexDirection: "row", flexWrap: "wrap", rowGap: 16 },
  row: { width: "100%" },
  half: { width: "50%" },
  note: { width: "100%", paddingHorizontal: 8 },
  warning: { paddingBottom: 16 },
});
