import { View } from "react-native";
import { showAlert } from "@/core/feedback/showAlert";
import { translate } from "@/core/localization/translate";
import { openSheet } from "@/core/navigation/openPage";
import { useController } from "@/core/state/useController";
import type { IconName } from "@/ui_kit/AppIcon";
import { BetslipController } from "../../BetslipController";
import type { BonusItem } from "../../cards/bonusItems";
import type { DudCard } from "../../cards/DudCard";
import { type CouponSwitcher, couponSwitchers, isSwitchOn } from "../../cards/switchers";
import { BonusChoice } from "./BonusChoice";
import { chooseBonus } from "./chooseBonus";
import { DudSwitcherParameterWidget } from "./DudSwitcherParameterWidget";

/** Those with which the player also chooses what to use. */
const bonusIcons: Record<BonusItem["switcher"], IconName> = {
  freeDudSwitcher: "gift",
  profitBoosterSwitcher: "boost",
};

const isBonus = (kind: CouponSwitcher): kind is BonusItem["switcher"] => kind in bonusIcons;

/** How the bet is paid, and what it gets on top. */
export function CardSwitchers({ card }: { readonly card: DudCard }) {
  const { cards } = useController(BetslipController);
  return card.switchers
    .filter(({ visible }) => visible)
    .map(({ parameterType: kind }) => (
      <View key={kind}>
        <DudSwitcherParameterWidget
          title={translate(couponSwitchers[kind].title)}
          icon={isBonus(kind) ? bonusIcons[kind] : undefined}
          isOn={isSwitchOn(card, kind)}
          onChanged={async (isOn) => {
            if (!isOn || !isBonus(kind)) return cards.setSwitcher(card.id, kind, isOn);
            const bonus = await chooseBonus(cards, card.id, kind);
            if (bonus) cards.chooseBonus(card.id, bonus);
          }}
          onInfo={() => explain(kind)}
        />
        {isBonus(kind) && <BonusChoice card={card} kind={kind} />}
      </View>
    ));
}

function explain(kind: CouponSwitcher) {
  const { info } = couponSwitchers[kind];
  if (info) showAlert(translate(info.title), { subtitle: translate(info.text) });
  else openSheet("FreeDudInfoPage");
}
