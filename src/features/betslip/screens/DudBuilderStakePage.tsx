/*
 * Takes a stake for a bet that the provider's builder has already priced, and places it. The bet
 * is wrapped in a card with one selection, so that the shared card functions and the sheet can
 * work with it. Typing updates the local stake, which rebuilds the card on the next render.
 * Placing sends the provider's bet itself, and only the amount comes from the card.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { AppText } from "@/ui_kit/text/AppText";
import { useLeftToRight } from "@/ui_kit/text/useLeftToRight";
import { createSelection } from "../BetslipSelection";
import { createSeparateBet } from "../builder/createSeparateBet";
import { describeProviderPrice } from "../builder/provider/ProviderDud";
import { WebDudBuilderController } from "../builder/provider/WebDudBuilderController";
import { amountToPay } from "../cards/DudCard";
import { SeparateBetSheet } from "../components/builder/SeparateBetSheet";
import { useMainBalance } from "../components/builder/useMainBalance";
import { MoneyBlock } from "../components/money/MoneyBlock";

export function DudBuilderStakePage() {
  const builder = useController(WebDudBuilderController);
  const dud = useController(WebDudBuilderController, ({ providerDud }) => providerDud);
  const isPlacing = useController(WebDudBuilderController, ({ isPlacing }) => isPlacing);
  const context = useMainBalance();
  const [stake, setStake] = useState("");
  const leftToRight = useLeftToRight();
  // This has to stay below the hooks: React needs the same hooks on each render, also when the
  // provider's bet appears or goes away.
  if (!dud) return null;

  // The whole combination counts as one outcome at its decimal price: three lines at 4.5 together
  // make a single at 4.5. Both ids are 0, so this selection can't serve to look up a game or an
  // outcome.
  const outcome = createSelection({ eventId: 0, gameId: 0, price: dud.prices.decimal });
  // No `SelectionFeed` is started for this outcome, so nothing would mark it as loaded later.
  const selections = [{ ...outcome, isLoaded: true }];
  const card = createSeparateBet({ type: "single", selections, stake }, context);
  return (
    <SeparateBetSheet
      title={translate("COUPON.DUD_TYPE_NAME.INTERNAL_DUD_BUILDER")}
      card={card}
      onStakeChanged={setStake}
      money={<MoneyBlock card={card} />}
      placeText={translate("DUD_BUILDER.QUICK_DUD.PLACE_A_DUD")}
      cancelText={translate("DUD_BUILDER.QUICK_DUD.CANCEL_BUTTON")}
      isPlacing={isPlacing}
      onPlace={() => builder.placeDud(dud, amountToPay(card))}
    >
      <View style={styles.game}>
        <AppText size="title" weight={600} style={styles.name}>
          {dud.game}
        </AppText>
        <AppText size="title" weight={600}>
          {leftToRight(describeProviderPrice(dud.prices, context.oddsFormat))}
        </AppText>
      </View>
      {dud.lines.map((line) => (
        <AppText key={line} size="small">
          {line}
        </AppText>
      ))}
    </SeparateBetSheet>
  );
}

const styles = StyleSheet.create({
  game: { flexDirection: "row", gap: 8 },
  name: { flex: 1 },
});
