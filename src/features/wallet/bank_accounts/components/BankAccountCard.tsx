/*
 * Shows one saved account as a row with its names, number and details, next to a button that edits
 * it and, if allowed, one that deletes it. Editing opens the form page with just the account's id.
 * Deleting asks in an alert first, and only its confirming button calls the controller, which
 * sends the order and reloads the list.
 */
import { StyleSheet, View } from "react-native";
import { showAlert } from "@/core/feedback/showAlert";
import { translate } from "@/core/localization/translate";
import { translateWith } from "@/core/localization/translateWith";
import { openPage } from "@/core/navigation/openPage";
import { useController } from "@/core/state/useController";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { AppText } from "@/ui_kit/text/AppText";
import { useLeftToRight } from "@/ui_kit/text/useLeftToRight";
import { type BankAccountModel, bankAccountTypes } from "../BankAccountModel";
import { BankAccountsController } from "../BankAccountsController";

interface Props {
  readonly account: BankAccountModel;
  /** False for the only account. */
  readonly canDelete: boolean;
}

const textOf = (name: string, values?: Record<string, string>) =>
  translate(`BANK_ACCOUNTS.${name}`, values);

export function BankAccountCard({ account, canDelete }: Props) {
  const { id, accountId, accountType, bankName, branch, displayName } = account;
  const accounts = useController(BankAccountsController);
  const { divider: borderColor } = useAppTheme();
  const leftToRight = useLeftToRight();
  // Accounts without a name of their own go by the bank's name. The smaller line with the bank's
  // name is left out then, as it would repeat the title.
  const name = displayName || bankName;
  const type = bankAccountTypes.get(accountType);
  // Either part may be missing. An account of type 7 with branch 204 has no known type, so only
  // the text for the branch remains after the filter; with neither, the line is empty.
  const details = [
    type && translate(type),
    branch && translateWith("BANK_ACCOUNTS.BANK_CARD.BRANCH", { branch }),
  ];
  // Both buttons show nothing but an icon, so their labels carry the account's name, which tells
  // the buttons of several cards apart for screen readers.
  return (
    <View style={[styles.card, { borderColor }]}>
      <View style={styles.texts}>
        <AppText size="title" weight={600}>
          {name}
        </AppText>
        {displayName !== "" && (
          <AppText size="small" color="textSecondary">
            {bankName}
          </AppText>
        )}
        <AppText weight={500} style={styles.number}>
          {leftToRight(accountId)}
        </AppText>
        <AppText size="small" color="textSecondary">
          {startLarge(details.filter(Boolean).join(", "))}
        </AppText>
      </View>
      <CustomTapArea
        label={`${textOf("UPDATE.TITLE")}: ${name}`}
        onTap={() => openPage("BankAccountFormPage", { accountId: id })}
        style={styles.button}
      >
        <AppIcon name="pencil" size={20} color="iconSecondary" />
      </CustomTapArea>
      {canDelete && (
        <CustomTapArea
          label={`${textOf("DELETE_DIALOG.CONFIRM")}: ${name}`}
          onTap={() => askToDelete(name, () => accounts.deleteAccount(id))}
          style={styles.button}
        >
          <AppIcon name="trash" size={20} color="iconSecondary" />
        </CustomTapArea>
      )}
    </View>
  );
}

/**
 * Works on the joined line, so the capital goes to whichever part comes first. Empty text stays
 * empty, since `charAt(0)` then gives an empty string.
 */
const startLarge = (text: string) => text.charAt(0).toUpperCase() + text.slice(1);

/**
 * `onPressed` is tied to the destructive button alone; the closing button has no handler, so it
 * leaves the account as it is.
 */
const askToDelete = (name: string, onPressed: () => void) =>
  showAlert(textOf("DELETE_DIALOG.TITLE", { name }), {
    subtitle: textOf("DELETE_DIALOG.SUB_TITLE"),
    primaryAction: { label: textOf("DELETE_DIALOG.CONFIRM"), style: "destructive", onPressed },
    lastAction: { label: textOf("DELETE_DIALOG.CLOSE"), style: "ok" },
  });

/**
 * A 20 wide icon centred in a 44 wide button has 12 free on each side. With the card's end padding
 * of 4 that makes 16, the same as the start padding.
 */
const styles = StyleSheet.create({
  card: { flexDirection: "row", paddingStart: 16, paddingEnd: 4, borderBottomWidth: 1 },
  texts: { flex: 1, paddingVertical: 12 },
  number: { paddingTop: 6 },
  button: { width: 44, height: 44, alignItems: "center", justifyContent: "center" },
});
