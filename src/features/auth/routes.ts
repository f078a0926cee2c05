/*
 * Maps the names of the auth pages to functions that import the page's module on demand and
 * resolve with its component. Calling a function again reuses the module that is already loaded. A
 * key has to match its page's name in `Routes`, and each import its named export.
 */
import type { Routes } from "@/core/navigation/PageProps";

export const authRoutes: Routes = {
  AccountLinkPage: async () => (await import("./screens/AccountLinkPage")).AccountLinkPage,
  ConfirmPasswordPage: async () =>
    (await import("./screens/ConfirmPasswordPage")).ConfirmPasswordPage,
  ExternalLoginPage: async () => (await import("./screens/ExternalLoginPage")).ExternalLoginPage,
  LoginPage: async () => (await import("./screens/LoginPage")).LoginPage,
  PasscodePage: async () => (await import("./screens/PasscodePage")).PasscodePage,
  SmsConfirmationPage: async () =>
    (await import("./screens/SmsConfirmationPage")).SmsConfirmationPage,
  SmsConfirmPage: async () => (await import("./screens/SmsConfirmPage")).SmsConfirmPage,
  TwoFactorCodePage: async () => (await import("./screens/TwoFactorCodePage")).TwoFactorCodePage,
  TwoFactorSettingsPage: async () =>
    (await import("./screens/TwoFactorSettingsPage")).TwoFactorSettingsPage,
};
