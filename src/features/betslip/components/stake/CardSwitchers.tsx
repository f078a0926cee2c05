/*
 * Lists the visible switchers of a card, each with its icon, its explanation and, for those that
 * need a bonus, a field with the chosen one. A plain switcher is set on the card at once. One with
 * a bonus first asks which bonus to use and touches the card only after an answer. Nothing is kept
 * here: the switches show what the card's `switchers` say, so each change has to come back through
 * the props.
 */
import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { showAlert } from "@/core/feedback/showAlert";
import { translate } from "@/core/localization/translate";
import { openSheet } from "@/core/navigation/openPage";
import { useController } from "@/core/state/useController";
import { CustomDropDown } from "@/ui_kit/fields/CustomDropDown";
import type { IconName } from "@/ui_kit/pictures/AppIcon";
import { BetslipController } from "../../BetslipController";
import type { BonusItem } from "../../cards/bonusItems";
import type { DudCard } from "../../cards/DudCard";
import {
  type CouponSwitcher,
  couponSwitchers,
  findSwitcherState,
  isSwitchOn,
} from "../../cards/switchers";
import { describeBonus } from "./bonusTexts";
import { chooseBonus } from "./chooseBonus";
import { DudSwitcherParameterWidget } from "./DudSwitcherParameterWidget";
import { translateProblem } from "./stakeErrors";
import { WarningLine } from "./WarningLine";

/**
 * As a full `Record`, this stops compiling when a switcher is added without an icon.
 */
const icons: Record<CouponSwitcher, IconName> = {
  targetBalanceSwitcher: "wallet",
  counterOfferSwitcher: "tag",
  eachWaySwitcher: "medal",
  freeDudSwitcher: "gift",
  profitBoosterSwitcher: "boost",
  bonusMoneySwitcher: "coins",
  useTheOnlyBonusBalanceSwitcher: "star",
};

/** Whether the player also has to choose a bonus. */
const isBonus = (kind: CouponSwitcher): kind is BonusItem["switcher"] =>
  couponSwitchers[kind].choice !== undefined;

interface Props extends Pick<DudCard, "switchers"> {
  readonly cardId: string;
}

/** The card's switchers, such as free bet or each way. */
export const CardSwitchers = memo(function CardSwitchers({ cardId, switchers }: Props) {
  const { cards } = useController(BetslipController);
  // Hidden switchers are dropped before rendering, and with them the field for their bonus.
  return switchers
    .filter(({ visible }) => visible)
    .map(({ parameterType: kind }) => (
      <View key={kind}>
        <DudSwitcherParameterWidget
          title={translate(couponSwitchers[kind].title)}
          icon={icons[kind]}
          isGift={isBonus(kind)}
          isOn={isSwitchOn({ switchers }, kind)}
          onChanged={async (isOn) => {
            // Switching off never asks anything, not even for a bonus; only switching on a bonus
            // goes on to the chooser below.
            if (!isOn || !isBonus(kind)) return cards.setSwitcher(cardId, kind, isOn);
            const bonus = await chooseBonus(cards, cardId, kind);
            // If the player leaves without choosing, the card isn't changed, and the switch stays
            // off because it shows the card's state rather than the tap.
            if (bonus) cards.chooseBonus(cardId, bonus);
          }}
          onInfo={() => explain(kind)}
        />
        {isBonus(kind) && <BonusChoice cardId={cardId} switchers={switchers} kind={kind} />}
      </View>
    ));
});

function explain(kind: CouponSwitcher) {
  const { info } = couponSwitchers[kind];
  // Switchers without a text of their own share the page on free bets.
  if (info) showAlert(translate(info.title), { subtitle: translate(info.text) });
  else openSheet("FreeDudInfoPage");
}

interface ChoiceProps extends Props {
  readonly kind: BonusItem["switcher"];
}

/** The field with the chosen free bet or boost. */
function BonusChoice({ cardId, switchers, kind }: ChoiceProps) {
  const { cards } = useController(BetslipController);
  const chosen = findSwitcherState({ switchers }, kind)?.child?.selectedItem;
  // The second check matters when an item is still selected while the switch is off: the field
  // then stays hidden.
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

/**
 * The gap separates the drop-down from the warning on the bonus's limit, if there is one.
 */
const styles = StyleSheet.create({ choice: { gap: 4, padding: 8 } });
