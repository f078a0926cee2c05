/*
 * Shows the balance history inside the wrapper for players. A brand with net deposits gets a
 * segmented control that switches between the movements and the net deposits, starting with the
 * movements. Other brands get the movements alone, without the control.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { walletValues } from "@/core/brand/walletValues";
import { translate } from "@/core/localization/translate";
import { PlayersOnly } from "@/features/auth/components/PlayersOnly";
import { SegmentedControl } from "@/ui_kit/choices/SegmentedControl";
import { BalanceMovements } from "./BalanceMovements";
import { NetDeposits } from "./NetDeposits";

/** The history of the player's money, with a second tab for net deposits where the brand has them. */
export const BalanceHistoryView = () => (
  <PlayersOnly>{walletValues.hasNetDeposits ? <Chapters /> : <BalanceMovements />}</PlayersOnly>
);

/**
 * The keys serve as segment values and as the state of `Chapters`. A new chapter also has to be
 * added to the list there, which sets the order of the tabs.
 */
const chapters = {
  movements: { title: "WALLET.BALANCE_HISTORY.BALANCE_HISTORY.TITLE", Content: BalanceMovements },
  netDeposits: { title: "WALLET.BALANCE_HISTORY.NET_DEPOSIT.TITLE", Content: NetDeposits },
};

function Chapters() {
  const [chapter, setChapter] = useState<keyof typeof chapters>("movements");
  // The two contents are different components, so switching tabs unmounts one and mounts the
  // other, and local state inside them is lost.
  const { Content } = chapters[chapter];
  return (
    <>
      <View style={styles.chapters}>
        <SegmentedControl
          segments={(["movements", "netDeposits"] as const).map((value) => ({
            value,
            label: translate(chapters[value].title),
          }))}
          selected={chapter}
          onChanged={setChapter}
        />
      </View>
      <Content />
    </>
  );
}

const styles = StyleSheet.create({ chapters: { paddingHorizontal: 8, paddingTop: 8 } });
