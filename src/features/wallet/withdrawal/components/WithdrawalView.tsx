/*
 * Switches between the methods for a new withdrawal and the list of those already requested. Other
 * code can ask for the list by setting `opensWithRequests` on `WithdrawalController` before this
 * view mounts: the flag is read once for the first chapter, then cleared. The balance from the
 * props is passed to the controller, from which the parts below read it.
 */
import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import type { BalanceKind } from "@/core/navigation/pages";
import { useController } from "@/core/state/useController";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { PlayersOnly } from "@/features/auth/components/PlayersOnly";
import { SegmentedControl } from "@/ui_kit/choices/SegmentedControl";
import { PaymentMethodChooser } from "../../components/PaymentMethodChooser";
import { WalletTabContext } from "../../components/WalletTabContext";
import { WithdrawalProviders } from "../../components/WithdrawalProviders";
import { trackMethodListOpen, trackWithdrawalRequestsClick } from "../../payments/walletEvents";
import { WithdrawalController } from "../WithdrawalController";
import { VerificationWarningBanner } from "./VerificationWarningBanner";
import { WithdrawalRequestList } from "./WithdrawalRequestList";

interface Props {
  /** The balance to withdraw from, if the caller knows it. */
  readonly balance?: BalanceKind;
}

/**
 * Created once, outside the component, so both elements keep their identity and React can skip
 * them when `Chapters` renders again.
 */
const notice = <VerificationWarningBanner />;
const providers = <WithdrawalProviders />;

/** Two parts: the payment methods for withdrawals, and the requested withdrawals. */
export const WithdrawalView = (props: Props) => (
  <PlayersOnly>
    <Chapters {...props} />
  </PlayersOnly>
);

type Chapter = "methods" | "requests";

/**
 * Separate from `WithdrawalView` so that its hooks and effects run only where `PlayersOnly`
 * renders its children. Without them, no balance is set and no opening is tracked.
 */
function Chapters({ balance = "sport" }: Props) {
  const withdrawal = useController(WithdrawalController);
  const { divider: borderColor } = useAppTheme();
  // The initial value counts only on mount. Clearing the flag in the effect below therefore
  // doesn't switch the player back to the methods.
  const [chapter, setChapter] = useState<Chapter>(
    withdrawal.opensWithRequests ? "requests" : "methods",
  );
  // Runs on mount and when the prop changes. A balance that the player picks later in the chooser
  // isn't a dependency, so it isn't overwritten by the next render.
  useEffect(() => withdrawal.setProduct(balance), [withdrawal, balance]);
  // The flag is cleared after the first render has used it, so the next visit starts with the
  // methods unless it is set again.
  useEffect(() => {
    withdrawal.opensWithRequests = false;
    trackMethodListOpen("withdrawal");
  }, [withdrawal]);
  // Tracks a switch made by the player. Opening straight on the requests through the flag doesn't
  // pass through here and isn't counted as a click.
  const select = (next: Chapter) => {
    if (next === "requests") trackWithdrawalRequestsClick();
    setChapter(next);
  };
  return (
    <>
      <View style={[styles.chapters, { borderColor }]}>
        <SegmentedControl
          segments={[
            {
              value: "methods",
              label: translate("WALLET.WITHDRAWAL.CHAPTERS.WITHDRAWAL_REQUEST"),
            },
            {
              value: "requests",
              label: translate("WALLET.WITHDRAWAL.CHAPTERS.OUTPUT_REQUEST_STATUS"),
            },
          ]}
          selected={chapter}
          onChanged={select}
        />
      </View>
      {/* Shows the groups of methods as chips: two rows of tabs would be confusing. */}
      <WalletTabContext value={true}>
        {chapter === "methods" ? (
          <PaymentMethodChooser type={WithdrawalController} notice={notice} top={providers} />
        ) : (
          <WithdrawalRequestList />
        )}
      </WalletTabContext>
    </>
  );
}

const styles = StyleSheet.create({
  chapters: { paddingHorizontal: 8, paddingVertical: 8, borderBottomWidth: 1 },
});
