import { type ReactNode, useEffect } from "react";
import { Keyboard, StyleSheet, View } from "react-native";
import { formatMoney } from "@/core/formats/formatMoney";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { LoginButton } from "@/features/auth/components/LoginButton";
import { usePageFrame } from "@/page_frame/PageFrame";
import { PageHeader } from "@/page_frame/PageHeader";
import { CustomButton } from "@/ui_kit/buttons/CustomButton";
import { usePressInValue } from "@/ui_kit/buttons/usePressInValue";
import { PageFooter } from "@/ui_kit/frames/PageFooter";
import { BetslipController } from "../../BetslipController";
import { amountToPay, type DudCard, isCardValid } from "../../cards/DudCard";
import { FieldScroll } from "../sheet/FieldScroll";
import { DudPlacementNotice } from "../stake/DudPlacementNotice";
import { SelectionsProblem } from "../stake/SelectionsProblem";
import { StakeField } from "../stake/StakeField";
import { describeStake } from "../stake/stakeErrors";
import { useMainBalance } from "./useMainBalance";

interface Props {
  readonly title: string;
  /** The outcomes of the bet. */
  readonly children: ReactNode;
  /** The bet, from `createSeparateBet`. */
  readonly card: DudCard;
  /** Must be stable between renders. */
  readonly onStakeChanged: (text: string) => void;
  /** Cost and possible win. */
  readonly money: ReactNode;
  readonly placeText: string;
  readonly cancelText: string;
  readonly isPlacing: boolean;
  /** Called on a tap, if the bet can be placed. */
  readonly onPlace: () => void;
}

/**
 * The sheet for a bet that isn't part of the slip: its outcomes, its stake, and the button that places
 * it.
 */
export function SeparateBetSheet(props: Props) {
  const { title, children, card, onStakeChanged, money, isPlacing } = props;
  const { close } = usePageFrame();
  const betslip = useController(BetslipController);
  const isLoggedIn = useController(BetslipController, ({ context }) => context.isLoggedIn);
  const { balance: purse, currency } = useMainBalance();
  // A guest may log in to an account in another currency, where the typed stake is worth something else.
  // biome-ignore lint/correctness/useExhaustiveDependencies: it runs for each currency
  useEffect(() => onStakeChanged(""), [onStakeChanged, currency]);
  const cost = amountToPay(card);
  const pressed = usePressInValue(props.onPlace);
  const place = () => {
    Keyboard.dismiss();
    if (betslip.mayBet()) pressed.read()();
  };
  return (
    <>
      <PageHeader title={title} />
      <FieldScroll keyboardShouldPersistTaps="handled">
        <View style={styles.notice}>
          <DudPlacementNotice amount={cost} />
        </View>
        <View style={styles.texts}>{children}</View>
        <View style={styles.field}>
          <StakeField
            label={translate("COUPON.STAKE_FIELD", { name: title })}
            {...describeStake(card)}
            onChanged={onStakeChanged}
            multiplier={card.betCount}
            timesPaid={card.betCount}
            purse={purse}
          />
          <SelectionsProblem card={card} />
        </View>
        <View style={styles.money}>{money}</View>
      </FieldScroll>
      <PageFooter>
        <CustomButton style="grey" text={props.cancelText} isEnabled={!isPlacing} onTap={close} />
        {isLoggedIn ? (
          <CustomButton
            style="primary"
            text={props.placeText}
            amount={cost.gt(0) ? formatMoney(cost) : undefined}
            isEnabled={isCardValid(card)}
            isLoading={isPlacing}
            allowsRapidTaps={false}
            onPressIn={pressed.take}
            onTap={place}
          />
        ) : (
          <LoginButton style="secondary" text={translate("COUPON.COUPON_CARD.LOGIN")} />
        )}
      </PageFooter>
    </>
  );
}

const styles = StyleSheet.create({
  notice: { paddingHorizontal: 8, paddingTop: 8 },
  texts: { gap: 4, paddingHorizontal: 16, paddingVertical: 8 },
  field: { gap: 8, padding: 8 },
  money: { paddingBottom: 8 },
});
