/*
 * Maps the names of the wallet's pages to functions that load them. Each page is imported only
 * when its function is called, so reading this table loads none of them. Once a module is loaded,
 * later calls get the same one without running it again.
 */
import type { Routes } from "@/core/navigation/PageProps";

/**
 * The keys are the names by which pages are opened, as in `openPage("WithdrawalPage")`, so
 * renaming one means changing its callers too. Each key here is also the name of the module and of
 * its export.
 */
export const walletRoutes: Routes = {
  // The import resolves to the whole module, from which the page is picked by name. The path is
  // written out so that bundlers can find the module in advance.
  ActiveInvestmentsPage: async () =>
    (await import("./screens/ActiveInvestmentsPage")).ActiveInvestmentsPage,
  BalanceDetailsPage: async () => (await import("./screens/BalanceDetailsPage")).BalanceDetailsPage,
  BalanceHistoryFilter: async () =>
    (await import("./screens/BalanceHistoryFilter")).BalanceHistoryFilter,
  BalanceHistoryPage: async () => (await import("./screens/BalanceHistoryPage")).BalanceHistoryPage,
  DepositMakeMethod: async () => (await import("./screens/DepositMakeMethod")).DepositMakeMethod,
  BankAccountFormPage: async () =>
    (await import("./screens/BankAccountFormPage")).BankAccountFormPage,
  BankAccountsPage: async () => (await import("./screens/BankAccountsPage")).BankAccountsPage,
  DepositPage: async () => (await import("./screens/DepositPage")).DepositPage,
  InvestBookBetslipPage: async () =>
    (await import("./screens/InvestBookBetslipPage")).InvestBookBetslipPage,
  InvestBookPage: async () => (await import("./screens/InvestBookPage")).InvestBookPage,
  BurnOutSheet: async () => (await import("./screens/BurnOutSheet")).BurnOutSheet,
  InvestCollectionPage: async () =>
    (await import("./screens/InvestCollectionPage")).InvestCollectionPage,
  InvestBrandPage: async () => (await import("./screens/InvestBrandPage")).InvestBrandPage,
  InvestCollectionsPage: async () =>
    (await import("./screens/InvestCollectionsPage")).InvestCollectionsPage,
  PaymentWebPage: async () => (await import("./screens/PaymentWebPage")).PaymentWebPage,
  StakeFaqPage: async () => (await import("./screens/StakeFaqPage")).StakeFaqPage,
  StakingPage: async () => (await import("./screens/StakingPage")).StakingPage,
  TransferPage: async () => (await import("./screens/TransferPage")).TransferPage,
  WalletPage: async () => (await import("./screens/WalletPage")).WalletPage,
  WalletsPage: async () => (await import("./screens/WalletsPage")).WalletsPage,
  WithdrawalMakeMethod: async () =>
    (await import("./screens/WithdrawalMakeMethod")).WithdrawalMakeMethod,
  WithdrawalPage: async () => (await import("./screens/WithdrawalPage")).WithdrawalPage,
};
