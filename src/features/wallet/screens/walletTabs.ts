/*
 * Declares the wallet's tabs as a table, in the order in which they are shown. `WalletPage`
 * filters it, translates the titles, and renders the content of the selected tab. The conditions
 * are functions, so they are checked when the page renders and not when this module loads.
 */
import type { ComponentType } from "react";
import { walletValues } from "@/core/brand/walletValues";
import { buildSettings } from "@/core/config/buildSettings";
import type { BalanceKind } from "@/core/navigation/pages";
import { DepositView } from "../deposit/components/DepositView";
import { BalanceHistoryView } from "../history/components/BalanceHistoryView";
import {
  trackBalanceHistoryClick,
  trackWalletDepositClick,
  trackWalletWithdrawClick,
} from "../payments/walletEvents";
import { WalletsView } from "../saved_wallets/components/WalletsView";
import { TransferView } from "../transfer/components/TransferView";
import { WithdrawalView } from "../withdrawal/components/WithdrawalView";

interface WalletTab {
  /**
   * Identifies the tab in the page's arguments and in its selection. It has to be unique, because
   * the first match wins.
   */
  readonly name: "deposit" | "transfer" | "withdraw" | "wallets" | "history";
  /**
   * A text key, which `WalletPage` translates.
   */
  readonly title: string;
  /** A page's content without its app bar. */
  readonly Content: ComponentType<{ readonly balance?: BalanceKind }>;
  /**
   * Leave it out for a tab that is always shown: only an exact false hides one.
   */
  readonly isShown?: () => boolean;
  /** For analytics. */
  readonly onTap?: () => void;
}

/** The tabs of the wallet. */
export const walletTabs: readonly WalletTab[] = [
  {
    name: "deposit",
    title: "WALLET.DEPOSIT.TITLE",
    Content: DepositView,
    onTap: trackWalletDepositClick,
  },
  {
    name: "transfer",
    title: "WALLET.TRANSFER.TITLE",
    Content: TransferView,
    // Both the brand and the build have to allow transfers.
    isShown: () => walletValues.hasTransfers && buildSettings.realMoneyGamingEnabled,
  },
  {
    name: "withdraw",
    title: "WALLET.WITHDRAWAL.TITLE",
    Content: WithdrawalView,
    onTap: trackWalletWithdrawClick,
  },
  {
    name: "wallets",
    title: "WALLET.MY_WALLETS.TITLE",
    Content: WalletsView,
    // If the tab is hidden, a wallet opened with "wallets" starts on "deposit", which has no
    // condition and comes first.
    isShown: () => walletValues.hasSavedWallets,
  },
  {
    name: "history",
    title: "WALLET.BALANCE_HISTORY.TITLE",
    Content: BalanceHistoryView,
    onTap: trackBalanceHistoryClick,
  },
];
