/*
 * Lets the player pick a card and type a number of points, then hands both to
 * `NftPayout.withdraw`. The form keeps just the chosen card's value and the typed text; the card
 * itself and the validity are derived from them at each render, so a reload of the options can't
 * leave a stale card behind. The points on show come from the main shop, the same one from which
 * the controller subtracts a payout. The confirming and sending happen in `payout`, whose `isBusy`
 * drives the button's loading state.
 */
import { Decimal } from "decimal.js";
import { useEffect, useState } from "react";
import { Keyboard, StyleSheet, View } from "react-native";
import { formatExactly } from "@/core/formats/formatExactly";
import { formatTypedAmount } from "@/core/formats/formatTypedAmount";
import { readAmount } from "@/core/formats/readAmount";
import { translate } from "@/core/localization/translate";
import { openSheet } from "@/core/navigation/openPage";
import { useController } from "@/core/state/useController";
import { FormBody } from "@/page_frame/FormPage";
import { useHiddenText } from "@/page_frame/useHiddenText";
import { CustomButton } from "@/ui_kit/buttons/CustomButton";
import { CustomDropDown } from "@/ui_kit/fields/CustomDropDown";
import { findBrokenBound } from "@/ui_kit/fields/findBrokenBound";
import { PlainAmountField } from "@/ui_kit/fields/PlainAmountField";
import { PageFooter } from "@/ui_kit/frames/PageFooter";
import { AmountRow } from "@/ui_kit/rows/AmountRow";
import { NftRewardsWithdrawController } from "../NftRewardsWithdrawController";
import { mainNftSource } from "../nftSources";
import type { PayoutFieldOption } from "../PayoutFieldOption";
import { payoutBounds } from "../payoutBounds";

interface Props {
  readonly options: readonly PayoutFieldOption[];
  readonly onDone: () => void;
}

/** The form for a payout: which card, and how many points. */
export function NftPayoutForm({ options, onDone }: Props) {
  const { payout } = useController(NftRewardsWithdrawController);
  const isBusy = useController(NftRewardsWithdrawController, () => payout.isBusy);
  // Holds the card's value instead of the option object: a reload reads new objects, and the value
  // still finds the matching one. If it finds none, the dropdown is empty again and the button is
  // disabled.
  const [chosen, setChosen] = useState<number>();
  const [text, setText] = useState("");
  // A reload may have removed the card.
  const card = options.find(({ value }) => value === chosen);
  const isValid = findBrokenBound(text, payoutBounds) === undefined;
  const label = translate("NFT_REWARDS.WITHDRAWAL_PAGE.ACCOUNT_NUMBER");
  // The sheet answers with a position, not an option. It is looked up in the same `options` whose
  // labels the sheet was given, so a reload while the sheet is open can't shift it to another
  // card. Without a position the result is undefined.
  const choose = async () => {
    const position = await openSheet("SelectPage", {
      title: label,
      options: options.map((option) => option.label),
      selected: card && options.indexOf(card),
      confirmText: translate("BONUSES.FILTERS_PAGE.SHOW_BUTTON_SAVE"),
    });
    return position === undefined ? undefined : options[position];
  };
  // Card and amount are read from the render that the player tapped, before anything is awaited.
  // The fallback to 0 covers text that can't be read as an amount.
  const send = () => {
    if (!card) return;
    Keyboard.dismiss();
    payout.withdraw(card.value, readAmount(text) ?? new Decimal(0), onDone);
  };
  const actions = (
    <PageFooter>
      <CustomButton
        style="primary"
        text={
          isValid
            ? translate("WITHDRAW.BUTTON_CONFIRM", { points: formatTypedAmount(text) })
            : translate("WITHDRAW.BUTTON")
        }
        isEnabled={isValid && card !== undefined}
        isLoading={isBusy}
        onTap={send}
      />
    </PageFooter>
  );
  return (
    <View style={styles.page}>
      <FormBody actions={actions}>
        <View style={styles.fields}>
          <OwnPoints />
          <CustomDropDown
            label={label}
            hint={translate("NFT_REWARDS.WITHDRAWAL_PAGE.HINT")}
            value={card}
            textOf={(option) => option.label}
            choose={choose}
            onChanged={({ value }) => setChosen(value)}
          />
          <PointsField value={text} onChanged={setText} />
        </View>
      </FormBody>
      {actions}
    </View>
  );
}

/** The points that can be paid out. */
function OwnPoints() {
  // Must be the source that the controller uses for payouts, or the balance here wouldn't go down
  // after one.
  const { rewards } = useController(NftRewardsWithdrawController).shops[mainNftSource()];
  const points = useController(
    NftRewardsWithdrawController,
    () => rewards.value && formatExactly(rewards.value.amount),
  );
  const hide = useHiddenText();
  // `NftPayout` loads the cards but not the points, so they are watched here. The effect returns
  // the disposer, which ends the watching when the form closes.
  useEffect(() => rewards.watch(), [rewards]);
  return (
    <View style={styles.points}>
      <AmountRow
        label={translate("NFT_REWARDS.WITHDRAWAL_PAGE.BALANCE", { nftAmount: "200" })}
        amount={points === undefined ? "–" : hide(points)}
      />
    </View>
  );
}

interface PointsProps {
  readonly value: string;
  readonly onChanged: (text: string) => void;
}

/**
 * Endings of the translation keys, by the names of the bounds: a broken `minimum` is described by
 * `NFT_REWARDS.WITHDRAWAL_PAGE.AMOUNT_ERROR_MIN`. The names must match those in `payoutBounds` and
 * the results of `findBrokenBound`.
 */
const boundTexts = { minimum: "AMOUNT_ERROR_MIN", maximum: "AMOUNT_ERROR" };

/** How many points are paid out. */
function PointsField({ value, onChanged }: PointsProps) {
  // An empty field counts as unbroken, so that no limit is marked before the player has typed.
  const broken = value === "" ? undefined : findBrokenBound(value, payoutBounds);
  // Both limits are described whatever the text is; `isBroken` is set for the one that the text
  // violates, if any.
  const describe = (bound: keyof typeof boundTexts) => ({
    text: translate(`NFT_REWARDS.WITHDRAWAL_PAGE.${boundTexts[bound]}`, {
      points: `${payoutBounds[bound]}`,
    }),
    isBroken: bound === broken,
  });
  return (
    <PlainAmountField
      label={translate("NFT_REWARDS.WITHDRAWAL_PAGE.AMOUNT")}
      value={value}
      onChanged={onChanged}
      minimum={describe("minimum")}
      maximum={describe("maximum")}
    />
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  fields: { gap: 12 },
  points: { paddingHorizontal: 8 },
});
