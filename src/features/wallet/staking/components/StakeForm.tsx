/*
 * Draws one form for both staking and unstaking, with `order` choosing the limit, the texts and
 * the request. The typed text is the only state kept here; balances, the busy flag and the
 * estimates live in controllers, and the limit and validity are worked out again at each render.
 * Typing passes through `change`, which also feeds the estimates when staking, and the button
 * passes the amount on through `send`. An account in another currency gets a notice instead of the
 * amount field, and its button stays disabled.
 */
import { Decimal } from "decimal.js";
import { type ReactNode, useState } from "react";
import { Keyboard, ScrollView, StyleSheet, View } from "react-native";
import { formatAmount } from "@/core/formats/formatAmount";
import { formatTypedAmount } from "@/core/formats/formatTypedAmount";
import { readAmount } from "@/core/formats/readAmount";
import { translate } from "@/core/localization/translate";
import { availableBalance } from "@/core/session/availableBalance";
import { tokenCurrency } from "@/core/session/tokenCurrency";
import { useController } from "@/core/state/useController";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { useHiddenText } from "@/page_frame/useHiddenText";
import { CustomButton } from "@/ui_kit/buttons/CustomButton";
import { findBrokenBound } from "@/ui_kit/fields/findBrokenBound";
import { useKeyboardAwareScroll } from "@/ui_kit/fields/useKeyboardAwareScroll";
import { PageFooter } from "@/ui_kit/frames/PageFooter";
import { NoticeBox } from "@/ui_kit/messages/NoticeBox";
import { AmountRow } from "@/ui_kit/rows/AmountRow";
import { StakingSkeleton } from "@/ui_kit/skeletons/moneySkeletons";
import { PageContent } from "@/ui_kit/states/PageContent";
import { formatPayment } from "../../payments/formatPayment";
import { TokenAccountController } from "../rates/TokenAccountController";
import { StakingController, type StakingOrder } from "../StakingController";
import { TokenAmountField } from "./TokenAmountField";

interface Props {
  readonly order: StakingOrder;
  /** Shown above the form. */
  readonly intro?: ReactNode;
  /** Shown below the form. */
  readonly children: ReactNode;
}

/**
 * Decimals are immutable, so one zero serves wherever there are no tokens to count.
 */
const nothing = new Decimal(0);

/**
 * The `received` keys are crossed: staking yields what the staked balance row shows, and unstaking
 * yields what the available row shows, so each order borrows the other row's text.
 */
const texts = {
  stake: { button: "STAKE_AND_EARN.STAKE_BUTON", received: "STAKE_AND_EARN.STKZQ_BALANCE.VALUE" },
  unstake: { button: "STAKE_AND_EARN.UNSTAKE", received: "STAKE_AND_EARN.YOU_CAN_STAKE.VALUE" },
};

/** The form to stake tokens, or to unstake them. */
export function StakeForm({ order, intro, children }: Props) {
  const staking = useController(StakingController);
  const { stakeBalance } = staking;
  const status = useController(StakingController, (it) => it.stakeBalance.status);
  const staked = useController(StakingController, (it) => it.stakeBalance.value?.balance);
  const isBusy = useController(StakingController, (it) => it.isUnderWay(order));
  const main = useController(UserSessionController, ({ profile }) => profile.balance);
  // Until the profile has loaded, its currency says nothing yet, so `isElsewhere` stays false and
  // the notice doesn't show too early.
  const isKnown = useController(UserSessionController, (session) => session.isProfileLoaded);
  const form = useKeyboardAwareScroll();
  const hide = useHiddenText();
  const [text, setText] = useState("");

  const isElsewhere = isKnown && main.currency !== tokenCurrency;
  // A balance in another currency must not pass for tokens, so it counts as zero here.
  const available = isElsewhere ? nothing : availableBalance(main);
  // With 120 tokens available and 30 staked, staking is limited to 120 and unstaking to 30. While
  // the staked balance is unknown, unstaking is limited to 0.
  const maximum = order === "stake" ? available : (staked ?? nothing);
  const isValid = !isElsewhere && findBrokenBound(text, { maximum }) === undefined;
  // Also called by the button that fills in the maximum, so the estimates follow that too.
  // Emptying the field, or typing when unstaking, leaves them untouched.
  const change = (next: string) => {
    setText(next);
    if (next !== "" && order === "stake") staking.updateEstimates(next);
  };
  // `clear` compares with the text as it was at the tap. If "5" was sent and the field says "50"
  // when `clear` runs, "50" stays; if it still says "5", the field is emptied.
  const send = () => {
    Keyboard.dismiss();
    // The player may have typed another amount meanwhile.
    const clear = () => setText((next) => (next === text ? "" : next));
    staking.send(order, readAmount(text) ?? nothing, clear);
  };
  // Only an unknown staked balance counts as empty. A balance of 0 is still a value, so a player
  // with nothing staked gets the form.
  return (
    <PageContent
      status={status}
      isEmpty={staked === undefined}
      skeleton={<StakingSkeleton />}
      empty={{ drawing: "wallet", title: translate("STAKE_AND_EARN.EMPTY_LIST.TITLE") }}
      onRetry={stakeBalance.load}
    >
      <View style={styles.page}>
        <ScrollView {...form} keyboardShouldPersistTaps="handled" style={styles.page}>
          {intro}
          {isElsewhere && <TokenAccountNotice />}
          <View style={styles.lines}>
            <AmountRow
              label={translate("STAKE_AND_EARN.STAKE_AMOUNT")}
              amount={translate("STAKE_AND_EARN.STKZQ_BALANCE.VALUE", {
                balance: hide(formatAmount(staked, { currency: tokenCurrency })),
              })}
            />
            <AmountRow
              label={translate("STAKE_AND_EARN.YOU_CAN_STAKE")}
              amount={translate("STAKE_AND_EARN.YOU_CAN_STAKE.VALUE", {
                balance: hide(formatAmount(available, { currency: tokenCurrency })),
              })}
            />
          </View>
          {!isElsewhere && (
            <TokenAmountField value={text} onChanged={change} isValid={isValid} maximum={maximum} />
          )}
          <View style={styles.lines}>
            <AmountRow
              label={translate("STAKE_AND_EARN.YOU_WILL_RECEIVE")}
              amount={translate(texts[order].received, { balance: formatTypedAmount(text) })}
            />
            <AmountRow
              label={translate("STAKE_AND_EARN.EXCHANGE_RATE")}
              amount={translate("STAKE_AND_EARN.KZQ_STKQZ")}
            />
          </View>
          {children}
        </ScrollView>
        <PageFooter>
          <CustomButton
            style="primary"
            text={translate(texts[order].button)}
            amount={isValid ? formatPayment(text, tokenCurrency) : undefined}
            isEnabled={isValid}
            isLoading={isBusy}
            onTap={send}
          />
        </PageFooter>
      </View>
    </PageContent>
  );
}

/**
 * Shown in an account with another currency, which has no tokens. Offers to switch to the token account.
 */
function TokenAccountNotice() {
  // `open` ignores further taps while it waits for the list of accounts, so the link needs no busy
  // state.
  const tokens = useController(TokenAccountController);
  return (
    <View style={styles.notice}>
      <NoticeBox
        text={translate("STAKE_AND_EARN.TOKEN_ACCOUNT.TEXT")}
        link={{
          text: translate("STAKE_AND_EARN.TOKEN_ACCOUNT.BUTTON"),
          onTap: tokens.open,
        }}
      />
    </View>
  );
}

/**
 * `page` is set on both the outer view and the scroll view, so the scroll view takes the height
 * left over and the footer stays below it.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  lines: { paddingHorizontal: 16, paddingVertical: 8 },
  notice: { padding: 8 },
});
