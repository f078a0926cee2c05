/*
 * Lets the player switch between groups of payment methods, drawn as chips inside a wallet tab and
 * as text tabs elsewhere. It keeps no state: `current` comes from the parent, and a tap is
 * reported through `onSelect`.
 */
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { ChoiceChipStrip } from "@/ui_kit/choices/ChoiceChipStrip";
import { TextTabBarButton } from "@/ui_kit/tabs/TextTabBarButton";
import type { PaymentGroup } from "../payments/paymentGroups";
import { useIsWalletTab } from "./WalletTabContext";

interface Props {
  readonly groups: readonly PaymentGroup[];
  /**
   * Has to be one of the objects in `groups`: `indexOf` compares by identity, and a copy would
   * give -1.
   */
  readonly current: PaymentGroup;
  readonly onSelect: (group: PaymentGroup) => void;
}

/**
 * The kinds of payment methods to choose from: tabs if the list of methods has its own page, chips if
 * it's shown below the wallet's tabs.
 */
export function PaymentGroupBar({ groups, current, onSelect }: Props) {
  const { divider: borderColor } = useAppTheme();
  const labelOf = ({ key }: PaymentGroup) => translate(key);
  if (useIsWalletTab()) {
    return (
      <View style={[styles.chips, { borderColor }]}>
        <ChoiceChipStrip items={groups} current={current} labelOf={labelOf} onSelect={onSelect} />
      </View>
    );
  }
  return (
    <TextTabBarButton
      titles={groups.map(labelOf)}
      selectedIndex={groups.indexOf(current)}
      isScrollable
      onTap={(index) => {
        // The tab bar reports a position, which is turned back into its group; a position without
        // a group is ignored.
        const group = groups[index];
        if (group) onSelect(group);
      }}
    />
  );
}

const styles = StyleSheet.create({
  chips: { height: 48, justifyContent: "center", borderBottomWidth: 1 },
});
