/*
 * Takes a stake for a racing forecast and places it. The picks of the game are held by the
 * controller for this kind of forecast, and the bet type, the number of bets and the texts are
 * derived from them on each render. These go into a card together with the typed stake, and the
 * card gives the total to show and to send. A race that takes no bets, or incomplete picks, puts a
 * problem on the card.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { partnerConfig } from "@/core/backend/PartnerConfig";
import { formatMoney } from "@/core/formats/formatMoney";
import { translate } from "@/core/localization/translate";
import type { PageProps } from "@/core/navigation/PageProps";
import { currentCurrency } from "@/core/session/currentCurrency";
import { useController } from "@/core/state/useController";
import { AppText } from "@/ui_kit/text/AppText";
import { createSeparateBet } from "../builder/createSeparateBet";
import { RacingForecastController } from "../builder/forecast/RacingForecastController";
import {
  forecastCombinationCount,
  forecastDudType,
  forecastProviders,
  isForecastReady,
  racingPlaceTitles,
} from "../builder/forecast/racingForecast";
import { totalStake } from "../cards/DudCard";
import { describeForecast } from "../components/builder/describeForecast";
import { SeparateBetSheet } from "../components/builder/SeparateBetSheet";
import { useMainBalance } from "../components/builder/useMainBalance";
import { MoneyLine } from "../components/money/MoneyBlock";

export function ForecastStakePage({ arguments: order, close }: PageProps<"ForecastStakePage">) {
  const { gameId, kind, race } = order;
  // Each `useController` call below needs this name, so that the picks, the status and `placeDud`
  // belong to the same controller.
  const name = forecastProviders[kind];
  const forecast = useController(RacingForecastController, name);
  const picks = useController(RacingForecastController, (one) => one.find(gameId), name);
  const takesBets = useController(RacingForecastController, (one) => one.takesBets(gameId), name);
  const isPlacing = useController(RacingForecastController, ({ isPlacing }) => isPlacing, name);
  const context = useMainBalance();
  const [stake, setStake] = useState("");
  const betCount = forecastCombinationCount(picks, kind);
  // The limit depends on the currency of the session.
  const maxStake = partnerConfig().liveMaxStake[currentCurrency()];
  const type = forecastDudType(kind, picks);
  // Built even when the bet isn't possible, so the typed stake and the total remain on the sheet.
  const bet = createSeparateBet({ type, betCount, stake, maxStake }, context);
  // With a runner withdrawn, the picks may no longer make a bet.
  const problem = takesBets ? "" : "COUPON.BROKEN_EVENT_TEXT";
  // Two separate checks: the race must take bets, and the picks must be complete for this kind.
  // Only the first one leads to the text about a broken event.
  const isPossible = takesBets && isForecastReady(picks, kind);
  // A copy with the problem added, which leaves the stake and the other values of `bet` as they
  // are.
  const card = isPossible ? bet : { ...bet, selectionsProblem: { key: problem } };
  // The same amount is shown as the total and passed to `placeDud`, so the player places what the
  // sheet says.
  const amount = totalStake(card);
  const { title, count } = describeForecast(picks, kind);
  const place = () => {
    // The result is tested at once. If it's falsy, the sheet stays open with its stake.
    if (forecast.placeDud(gameId, picks, amount, context.oddsFormat)) close();
  };
  // Runners picked for `any` place are listed by name alone, others after the title of their
  // place, as in "First - Comet". The runner's id is the key, which relies on a runner being
  // picked for one place only. The count of combinations is added only when there is more than one
  // bet.
  return (
    <SeparateBetSheet
      title={title}
      card={card}
      onStakeChanged={setStake}
      money={
        <View style={styles.money}>
          <MoneyLine
            label={translate("SPORT.GAME.RACING.FORECAST.BETSLIP.TOTAL_POTENTIONAL_RETURN.TITLE")}
            value={translate(
              "SPORT.GAME.RACING.FORECAST.BETSLIP.TOTAL_POTENTIONAL_RETURN.NOT_APPLICABLE.TITLE",
            )}
          />
          <MoneyLine
            isTotal
            label={translate("SPORT.GAME.RACING.FORECAST.BETSLIP.TOTAL_STAKE.TITLE")}
            value={formatMoney(amount)}
          />
        </View>
      }
      placeText={translate("COUPON.COUPON_CARD.PLACE_A_DUD")}
      cancelText={translate("COUPON.QUICK_DUD_SETTING_SHEET.CANCEL_BUTTON")}
      isPlacing={isPlacing}
      onPlace={place}
    >
      {[...picks].flatMap(([place, runners]) =>
        runners.map(({ id, name }) => (
          <AppText key={id} size="title" weight={600}>
            {place === "any" ? name : `${translate(racingPlaceTitles[place])} - ${name}`}
          </AppText>
        )),
      )}
      {[race, ...(betCount > 1 ? [count] : [])].map((text) => (
        <AppText key={text} size="small" color="textSecondary">
          {text}
        </AppText>
      ))}
    </SeparateBetSheet>
  );
}

const styles = StyleSheet.create({ money: { paddingHorizontal: 16 } });
