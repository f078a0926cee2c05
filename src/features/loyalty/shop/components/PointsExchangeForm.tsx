/*
 * Shows the player's points, the rate and the field, and works out what the typed text would
 * bring. readOffer gives one answer for all of it: its points, money and problem decide the sum,
 * the button and the marks in ExchangedPointsField. The parent holds the text, and submitting
 * passes it to exchange.exchangePoints before emptying it.
 */
import { Decimal } from "decimal.js";
import { Keyboard, StyleSheet, View } from "react-native";
import { formatMoney } from "@/core/formats/formatMoney";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { FormBody } from "@/page_frame/FormPage";
import { CustomButton } from "@/ui_kit/buttons/CustomButton";
import { PageFooter } from "@/ui_kit/frames/PageFooter";
import { AmountRow } from "@/ui_kit/rows/AmountRow";
import { formatPoints } from "../../formatPoints";
import { LoyaltyController } from "../../LoyaltyController";
import type { LoyaltyInfo } from "../../LoyaltyInfo";
import { ExchangedPointsField } from "./ExchangedPointsField";

interface Props {
  readonly info: LoyaltyInfo;
  /** What the player has typed. */
  readonly text: string;
  readonly onChanged: (text: string) => void;
}

const textOf = (name: string, values?: Record<string, string>) =>
  translate(`LOYALTY_PROGRAM.EXCHANGE_PAGE.${name}`, values);

/** The form to exchange points for money. The sum changes with each digit typed. */
export function PointsExchangeForm({ info, text, onChanged }: Props) {
  const { exchange } = useController(LoyaltyController);
  const available = useController(LoyaltyController, (it) => it.points);
  const isUnderWay = useController(LoyaltyController, (it) => it.exchange.isUnderWay);
  // Worked out on each render instead of being stored, so the offer can't lag behind the text. The
  // selector for `available` also redraws the form when the points change.
  const { points, money, problem } = exchange.readOffer(text);
  // The absence of a problem isn't enough: an offer of zero points keeps the button disabled too.
  const canSubmit = !problem && points.greaterThan(0);
  const submit = () => {
    Keyboard.dismiss();
    // Gets the text itself, so emptying the field right afterwards doesn't touch the exchange.
    // Nothing here waits for the outcome, so the field is cleared whatever it is.
    exchange.exchangePoints(text);
    onChanged("");
  };
  // One element for two places, inside FormBody and below it, so both have the same sum, button
  // and submit.
  const actions = (
    <PageFooter
      sum={
        money && (
          // Shows no sum for more points than the player has.
          <AmountRow
            isTotal
            label={textOf("SUM")}
            amount={problem === "balance" ? "–" : formatMoney(money)}
          />
        )
      }
      caption={info.rate ? undefined : textOf("NO_RATE")}
    >
      <CustomButton
        style="primary"
        text={
          canSubmit
            ? textOf("SUBMIT", { points: formatPoints(points) })
            : translate("LOYALTY_PROGRAM.BUTTON.EXCHANGE")
        }
        isEnabled={canSubmit}
        isLoading={isUnderWay}
        onTap={submit}
      />
    </PageFooter>
  );
  return (
    <View style={styles.page}>
      <FormBody actions={actions}>
        <View style={styles.lines}>
          <AmountRow
            label={translate("LOYALTY_PROGRAM.YOUR_POINTS")}
            amount={formatPoints(available)}
          />
          {info.rate && <Rate pointsPerUnit={info.rate} />}
        </View>
        <ExchangedPointsField
          info={info}
          available={available}
          problem={problem}
          value={text}
          onChanged={onChanged}
        />
      </FormBody>
      {actions}
    </View>
  );
}

/**
 * How many points one unit of money costs; if that's less than one point, how much money a point brings.
 */
function Rate({ pointsPerUnit }: { readonly pointsPerUnit: Decimal }) {
  // The rate has to be above zero, since the second branch divides by it. With 100, the label
  // speaks of 100 points and the amount is one unit; with 0.004, the amount is 1 / 0.004 = 250.
  // Exactly 1 takes the second branch and gives one unit for a point.
  return pointsPerUnit.greaterThan(1) ? (
    <AmountRow
      label={textOf("RATE", { points: formatPoints(pointsPerUnit) })}
      amount={formatMoney(1)}
    />
  ) : (
    <AmountRow
      label={textOf("RATE_OF_ONE")}
      amount={formatMoney(new Decimal(1).dividedBy(pointsPerUnit))}
    />
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  lines: { paddingHorizontal: 8, paddingBottom: 12 },
});
