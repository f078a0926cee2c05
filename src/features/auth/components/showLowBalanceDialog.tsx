/*
 * Shows a dialog that offers a deposit and has a checkbox for not being asked again. The checkbox
 * reports each change to a variable of `showLowBalanceDialog`, which is returned after the dialog
 * has closed. Storing the choice is left to the caller.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { showAppAlertDialog } from "@/core/feedback/showAppAlertDialog";
import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";
import { CustomCheckBox } from "@/ui_kit/choices/CustomCheckBox";

const textOf = (name: string) => translate(`USER.LOW_BALANCE.DIALOG.${name}.TITLE`);

/** Offers a deposit. Resolves with true if the player doesn't want to see this offer again. */
export async function showLowBalanceDialog(): Promise<boolean> {
  // Stays false if the player never touches the checkbox. Otherwise the last change counts:
  // ticking and unticking it gives false again.
  let isNever = false;
  const choose = (next: boolean) => {
    isNever = next;
  };
  await showAppAlertDialog(translate("USER.LOW_BALANCE.DIALOG.TITLE"), {
    subtitle: translate("USER.LOW_BALANCE.DIALOG.SUB_TITLE"),
    content: <NeverAgain onChanged={choose} />,
    answers: [
      {
        label: textOf("DEPOSIT_BUTTON"),
        style: "constructive",
        onPressed: () => openPage("WalletPage", { tab: "deposit", balance: "sport" }),
      },
      { label: textOf("CANCEL_BUTTON"), style: "cancel" },
    ],
  });
  // Doesn't depend on the answer: a player who ticks the box and then goes to the deposit also
  // gets true.
  return isNever;
}

interface Props {
  readonly onChanged: (isNever: boolean) => void;
}

function NeverAgain({ onChanged }: Props) {
  // A copy for the display: changing the variable in `showLowBalanceDialog` wouldn't render the
  // checkbox again.
  const [isNever, setNever] = useState(false);
  return (
    <View style={styles.option}>
      <CustomCheckBox
        label={textOf("DONT_SHOW_AGAIN")}
        isSelected={isNever}
        onChanged={(next) => {
          setNever(next);
          onChanged(next);
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({ option: { marginTop: 12 } });
