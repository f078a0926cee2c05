import type { Routes } from "@/core/navigation/PageProps";

export const walletRoutes: Routes = {
  DepositMakeMethod: async () => (await import("./screens/DepositMakeMethod")).DepositMakeMethod,
  DepositPage: async () => (await import("./screens/DepositPage")).DepositPage,
  PaymentWebPage: async () => (await import("./screens/PaymentWebPage")).PaymentWebPage,
  WalletPage: async () => (await import("./screens/WalletPage")).WalletPage,
  WalletsPage: async () => (await import("./screens/WalletsPage")).WalletsPage,
  WithdrawalMakeMethod: async () =>
    (await import("./screens/WithdrawalMakeMethod")).WithdrawalMakeMethod,
  WithdrawalPage: async () => (await import("./screens/WithdrawalPage")).WithdrawalPage,
};
