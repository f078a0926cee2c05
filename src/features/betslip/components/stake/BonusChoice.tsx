/*
 * Renders the drop-down for the bonus attached to one of a card's switchers, with the bonus's
 * limit as a warning below it. The state comes in through `switchers`, while a new choice goes out
 * through the slip's cards, so the field changes only once the card passes down new switchers.
 */
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { CustomDropDown } from "@/ui_kit/fields/CustomDropDown";
import { BetslipController } from "../../BetslipController";
import type { BonusItem } from "../../cards/bonusItems";
import type { DudCard } from "../../cards/DudCard";
import { couponSwitchers, findSwitcherState, isSwitchOn } from "../../cards/switchers";
import { describeBonus } from "./bonusTexts";
import { chooseBonus } from "./chooseBonus";
import { translateProblem } from "./stakeErrors";
import { WarningLine } from "./WarningLine";

interface Props extends Pick<DudCard, "switchers"> {
  readonly cardId: string;
  readonly kind: BonusItem["switcher"];
}

/** Which free bet or boost the card uses, while it uses one. */
export function BonusChoice({ cardId, switchers, kind }: Props) {
  const { cards } = useController(BetslipController);
  // Each step of the chain may be missing: the switcher itself, its child, or a selected item.
  const chosen = findSwitcherState({ switchers }, kind)?.child?.selectedItem;
  // A selected item alone isn't enough: while the switch is off, the field stays hidden even if an
  // item is still selected.
  if (!chosen || !isSwitchOn({ switchers }, kind)) return null;
  return (
    <View style={styles.choice}>
      <CustomDropDown
        label={translate(couponSwitchers[kind].choice ?? "")}
        value={chosen}
        textOf={describeBonus}
        choose={() => chooseBonus(cards, cardId, kind)}
        onChanged={(item) => cards.chooseBonus(cardId, item)}
      />
      {chosen.limitText && <WarningLine text={translateProblem(chosen.limitText)} />}
    </View>
  );
}

const styles = StyleSheet.create({ choice: { gap: 4, padding: 8 } });
