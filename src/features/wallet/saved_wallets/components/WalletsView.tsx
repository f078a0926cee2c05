/*
 * Lists the saved wallets and joins them with the payment methods that the player can use. The
 * wallets come from MyWalletsController and the methods from DepositController; a wallet and its
 * method meet by `paymentId`. Both sources are watched while the list is mounted and may arrive in
 * either order. Pulling down and retrying after an error both run the same load of the wallets.
 */
import { useEffect } from "react";
import { ScrollView, StyleSheet } from "react-native";
import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";
import { useController } from "@/core/state/useController";
import { PlayersOnly } from "@/features/auth/components/PlayersOnly";
import { PullToRefresh } from "@/ui_kit/frames/PullToRefresh";
import { WalletListSkeleton } from "@/ui_kit/skeletons/moneySkeletons";
import { PageContent } from "@/ui_kit/states/PageContent";
import { DepositController } from "../../deposit/DepositController";
import { MyWalletsController } from "../MyWalletsController";
import { WalletItem } from "./WalletItem";

/** The cards and accounts that the backend remembers. */
export const WalletsView = () => (
  <PlayersOnly>
    <Wallets />
  </PlayersOnly>
);

function Wallets() {
  // Both functions are taken off the resource and called without it, so they must keep working
  // without a `this` from the caller.
  const { watch, load } = useController(MyWalletsController).wallets;
  const status = useController(MyWalletsController, (it) => it.wallets.status);
  const wallets = useController(MyWalletsController, (it) => it.wallets.value);
  const deposit = useController(DepositController);
  // A wallet whose `paymentId` matches none of these gets `undefined` as its system, and so no
  // deposit button. The button appears by itself once the method arrives.
  const systems = useController(DepositController, ({ methods }) => methods.systems);
  // What `watch` returns becomes the effect's cleanup, so the arrow must return it.
  useEffect(() => watch(), [watch]);
  // Loads the methods, for the button to pay with a wallet.
  useEffect(() => deposit.watch(), [deposit]);
  // The pull spinner turns only when wallets are already on show. During a first load, with 0
  // wallets, it stays off and the skeleton is there for the waiting.
  return (
    <ScrollView
      contentContainerStyle={styles.list}
      refreshControl={
        <PullToRefresh isRefreshing={status === "loading" && wallets.length > 0} onRefresh={load} />
      }
    >
      <PageContent
        status={status}
        isEmpty={wallets.length === 0}
        skeleton={<WalletListSkeleton count={4} />}
        empty={{
          drawing: "wallet",
          title: translate("WALLET.MY_WALLETS.EMPTY_STATE.TITLE"),
          text: translate("WALLET.MY_WALLETS.EMPTY_STATE.SUB_TITLE"),
          action: {
            text: translate("WALLET.MY_WALLETS.EMPTY_STATE.BUTTON"),
            onTap: () => openPage("DepositPage", { balance: "sport" }),
          },
        }}
        onRetry={load}
      >
        {wallets.map((wallet) => (
          <WalletItem
            key={wallet.id}
            wallet={wallet}
            system={systems.find(({ paymentId }) => paymentId === wallet.paymentId)}
          />
        ))}
      </PageContent>
    </ScrollView>
  );
}

const styles = StyleSheet.create({ list: { flexGrow: 1 } });
