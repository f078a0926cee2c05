/*
 * Shows the payout form inside PlayersOnly, or a skeleton, an error or a hint to deposit,
 * depending on how the loading of cards went. The cards and their status live in the controller's
 * payout, which may have loaded them before this page opened. Once the form is done, onDone closes
 * the page.
 */
import { useEffect } from "react";
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";
import type { PageProps } from "@/core/navigation/PageProps";
import { useController } from "@/core/state/useController";
import { PlayersOnly } from "@/features/auth/components/PlayersOnly";
import { AppBarAccountArea } from "@/features/balance/components/AppBarAccountArea";
import { PaymentFormSkeleton } from "@/features/wallet/components/PaymentFormSkeleton";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { PageContent } from "@/ui_kit/states/PageContent";
import { NftPayoutForm } from "../components/NftPayoutForm";
import { NftRewardsWithdrawController } from "../NftRewardsWithdrawController";

/** Pays reward points out as money, to a card. */
export const NftWithdrawalPage = ({ close }: PageProps<"NftWithdrawalPage">) => (
  <View style={styles.page}>
    <MainAppBar
      title={translate("NFT_REWARDS.WITHDRAWAL_PAGE.TITLE")}
      actions={<AppBarAccountArea kind="sport" showsLogin={false} />}
    />
    <PlayersOnly>
      <Payout onDone={close} />
    </PlayersOnly>
  </View>
);

function Payout({ onDone }: { readonly onDone: () => void }) {
  const { payout } = useController(NftRewardsWithdrawController);
  const status = useController(NftRewardsWithdrawController, () => payout.options.status);
  const options = useController(NftRewardsWithdrawController, () => payout.options.value);
  // show() returns its own cleanup, which React runs on unmount. It asks for the cards only if
  // they weren't just loaded to open this page.
  useEffect(() => payout.show(), [payout]);
  // Offered when no card is known. The refresh has to come after the await: sent earlier, it would
  // fetch the cards as they were before the deposit, and the page would stay empty.
  const payIn = async () => {
    await openPage("DepositPage", { balance: "casino" });
    // The deposit may have added a card.
    payout.refresh();
  };
  return (
    <PageContent
      status={status}
      isEmpty={options.length === 0}
      skeleton={<PaymentFormSkeleton />}
      empty={{
        drawing: "wallet",
        title: translate("NFT_REWARDS.WITHDRAWAL_PAGE.NO_CARD.TITLE"),
        text: translate("NFT_REWARDS.WITHDRAWAL_PAGE.NO_CARD.TEXT"),
        action: {
          text: translate("CHAT.COMMON.ERROR.DEPOSIT.BUTTON.CONFIRM"),
          onTap: payIn,
        },
      }}
      errorTitle={translate("NFT_REWARDS.WITHDRAWAL_PAGE.NO_CARD.ERROR")}
      onRetry={payout.options.load}
    >
      <NftPayoutForm options={options} onDone={onDone} />
    </PageContent>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
