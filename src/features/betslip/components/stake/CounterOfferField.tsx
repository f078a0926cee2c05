/*
 * Lets the player type the price they ask for on one outcome and checks it against the outcome's
 * current price. The typed text is stored on the card by `eventId` and read back from there, so
 * the field has no state of its own. Since the price is followed live, an offer can become valid
 * or invalid without further typing.
 */
import { StyleSheet, View } from "react-native";
import { oddsFormats } from "@/core/formats/OddsFormatter";
import { useOddsFormatter } from "@/core/formats/useOddsFormatter";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { useNotifier } from "@/core/state/useNotifier";
import { DudInputFieldWidget } from "@/ui_kit/fields/DudInputFieldWidget";
import { BetslipController } from "../../BetslipController";
import { type BetslipSelection, selectionOdds } from "../../BetslipSelection";
import { maxCounterOfferOdd, typedOdds, validateCounterOffer } from "../../cards/counterOffer";
import { isSwitchOn } from "../../cards/switchers";
import { spokenTitle } from "../selectionTexts";
import { useCurrentSelection } from "../sheet/useCurrentSelection";
import { MaxButtonWidget } from "./MaxButtonWidget";
import { translateProblem } from "./stakeErrors";

interface Props {
  readonly cardId: string;
  readonly selection: BetslipSelection;
}

/** The field for the price that the player asks for, on cards with a counter offer. */
export function CounterOfferField({ cardId, selection: passed }: Props) {
  // The passed outcome may carry an old price; this one has the newest, or is the passed one if
  // the slip no longer holds that pick.
  const selection = useCurrentSelection(passed);
  const { cards } = useController(BetslipController);
  // Gives `undefined` both when the card is gone and when its switch is off, so the field
  // disappears in either case.
  const card = useNotifier(cards, () => {
    const found = cards.find(cardId);
    return found && isSwitchOn(found, "counterOfferSwitcher") ? found : undefined;
  });
  const isDecimal = useOddsFormatter().settings.oddsFormat === oddsFormats.decimal;
  const price = selectionOdds(selection);
  // Without a price there is nothing to check an offer against, so no field is shown.
  if (!card || !price) return null;
  const { eventId } = selection;
  const asked = card.counterOffers.get(eventId);
  // An untouched field shows no error. A text that was typed and then deleted is checked if the
  // card stores it as an empty string, since only `undefined` is exempt.
  const error = asked === undefined ? undefined : validateCounterOffer(asked, price);
  // Typing and the button for the maximum both go through here, so both end up as text on the card
  // and get the same check.
  const enter = (text: string) => cards.setCounterOffer(cardId, eventId, text);
  const max = maxCounterOfferOdd(price);
  return (
    <View style={styles.field}>
      <DudInputFieldWidget
        kind="counterOfferInput"
        label={translate("COUNTER_OFFER.TEXT_FIELD.LABEL", { name: spokenTitle(selection) })}
        hint={translate(`COUNTER_OFFER.TEXT_FIELD.${isDecimal ? "HINT" : "DECIMAL"}`, {
          price: typedOdds(price),
        })}
        value={asked ?? ""}
        onChanged={enter}
        isValid={!error}
        errorText={error && translateProblem(error)}
        buttons={max && <MaxButtonWidget type={card.type} onTap={() => enter(max.toFixed())} />}
      />
    </View>
  );
}

const styles = StyleSheet.create({ field: { paddingTop: 8 } });
