import type { Routes } from "@/core/navigation/PageProps";

export const authRoutes: Routes = {
  AccountLinkPage: async () => (await import("./screens/AccountLinkPage")).AccountLinkPage,
  ConfirmPasswordPage: async () =>
    (await import("./screens/ConfirmPasswordPage")).ConfirmPasswordPage,
  LoginPage: async () => (await import("./screens/LoginPage")).LoginPage,
  MultiWalletPage: async () => (await import("./screens/MultiWalletPage")).MultiWalletPage,
  PasscodePage: async () => (await import("./screens/PasscodePage")).PasscodePage,
  SmsConfirmPage: async () => (await import("./screens/SmsConfirmPage")).SmsConfirmPage,
  TwoFactorCodePage: async () => (await import("./screens/TwoFactorCodePage")).TwoFactorCodePage,
};
