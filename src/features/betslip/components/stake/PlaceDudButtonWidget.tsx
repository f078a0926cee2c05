import { memo, useCallback } from "react";
import { Keyboard, StyleSheet, View } from "react-native";
import { logAnalyticsEvent } from "@/core/analytics/logAnalyticsEvent";
import { useExclusion } from "@/core/feedback/useExclusion";
import { formatMoney } from "@/core/formats/formatMoney";
import { useOddsFormatter } from "@/core/formats/useOddsFormatter";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { useNotifier } from "@/core/state/useNotifier";
import { LoginButton } from "@/features/auth/components/LoginButton";
import { CustomButton } from "@/ui_kit/buttons/CustomButton";
import { usePressInValue } from "@/ui_kit/buttons/usePressInValue";
import { usePriceAnnouncements } from "@/ui_kit/buttons/usePriceAnnouncements";
import { BetslipController } from "../../BetslipController";
import { describePlacement, isBetChanged } from "./describePlacement";
import { findMissing } from "./findMissing";
import { spokenPrices } from "./spokenPrices";
import { translateProblem } from "./stakeErrors";
import { WarningLine } from "./WarningLine";

/**
 * The button that places the bets; for guests, the login button. A line above it says what is still
 * missing.
 */
export function PlaceDudButtonWidget() {
  const { edited } = useController(BetslipController);
  const isLoggedIn = useController(BetslipController, ({ context }) => context.isLoggedIn);
  const isEditing = useNotifier(edited, ({ state }) => state !== undefined);
  return (
    <View style={styles.area}>
      <MissingLine />
      <View style={styles.buttons}>
        {isEditing && <CancelButton />}
        <View style={styles.button}>{isLoggedIn ? <PlaceButton /> : <WayIn />}</View>
      </View>
    </View>
  );
}

/** The login button for guests. After the login, they come back to the slip as it was. */
const WayIn = () => (
  <LoginButton
    style="secondary"
    text={translate("COUPON.COUPON_CARD.LOGIN")}
    testID="PlaceDudButtonWidget_CustomButton_(isEnabled=true)"
  />
);

function CancelButton() {
  const betslip = useController(BetslipController);
  const isPlacing = useNotifier(betslip.placement, ({ isPlacing }) => isPlacing);
  return (
    <View style={styles.button}>
      <CustomButton
        style="grey"
        text={translate("COUPON.COUPON_CARD.CANCEL_DUD_EDITING")}
        isEnabled={!isPlacing}
        onTap={() => betslip.clearAll()}
      />
    </View>
  );
}

/** Memoised: most price changes don't affect it. */
const QuietButton = memo(CustomButton);

/**
 * Places the bets as rendered when the finger came down: a price that changed since then isn't accepted.
 */
function PlaceButton() {
  const betslip = useController(BetslipController);
  const oddsMode = useController(BetslipController, ({ context }) => context.oddsMode);
  const rendered = useNotifier(betslip.cards, ({ list }) => list);
  const hasProblem = useNotifier(betslip.cards, ({ problem }) => problem !== undefined);
  const isPlacing = useNotifier(betslip.placement, ({ isPlacing }) => isPlacing);
  const editedBet = useNotifier(betslip.edited, ({ state }) => state);
  const odds = useOddsFormatter();
  const pressed = usePressInValue(rendered);
  const ensurePricesAnnounced = usePriceAnnouncements(() => spokenPrices(rendered, oddsMode, odds));
  const place = useCallback(() => {
    if (!ensurePricesAnnounced()) return;
    Keyboard.dismiss();
    const cards = pressed.read();
    if (describePlacement(cards, betslip.context.oddsMode).hasNewPrices) {
      logAnalyticsEvent("dud_coupon_accept_coef_changes");
    }
    betslip.placement.placeBets(cards);
  }, [betslip, pressed, ensurePricesAnnounced]);

  const { hasNewPrices, cost } = describePlacement(rendered, oddsMode);
  const isEnabled = !hasProblem && (!editedBet || isBetChanged(rendered, editedBet));
  const usual = editedBet ? "SAVE_A_DUD" : "PLACE_A_DUD";
  return (
    <QuietButton
      style={hasNewPrices && isEnabled ? "secondary" : "primary"}
      text={translate(`COUPON.COUPON_CARD.${hasNewPrices ? "ACCEPT_CHANGES" : usual}`)}
      amount={isEnabled && cost.gt(0) ? formatMoney(cost) : undefined}
      isEnabled={isEnabled}
      isLoading={isPlacing}
      // The second tap of two quick ones would accept what the answer to the first has changed.
      allowsRapidTaps={false}
      onPressIn={pressed.take}
      onTap={place}
      testID={`PlaceDudButtonWidget_CustomButton_(isEnabled=${isEnabled})`}
    />
  );
}

/** Why the button doesn't place the bets yet. */
function MissingLine() {
  const { cards, edited } = useController(BetslipController);
  const isLoggedIn = useController(BetslipController, ({ context }) => context.isLoggedIn);
  const exclusion = useExclusion();
  const editedBet = useNotifier(edited, ({ state }) => state);
  const text = useNotifier(cards, ({ list, problem }) => {
    const missing = findMissing({ cards: list, problem, isLoggedIn, edited: editedBet });
    return missing && translateProblem(missing);
  });
  // Self-excluded players read the reason where the login button would be.
  return text && (isLoggedIn || !exclusion) ? <WarningLine text={text} /> : null;
}

const styles = StyleSheet.create({
  area: { gap: 8 },
  buttons: { flexDirection: "row", gap: 8 },
  button: { flex: 1 },
});
