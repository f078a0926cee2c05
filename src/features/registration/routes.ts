/*
 * Maps the name of each registration page to a function that imports the page's module and returns
 * its component. A module is thus loaded only when its page is first asked for here, and later
 * calls get the same one.
 */
import type { Routes } from "@/core/navigation/PageProps";

/**
 * The paths are written out in full because the bundler has to find them at build time, so they
 * can't be built from the names.
 */
export const registrationRoutes: Routes = {
  AccountBlockedPage: async () => (await import("./screens/AccountBlockedPage")).AccountBlockedPage,
  ForgotPasswordPage: async () => (await import("./screens/ForgotPasswordPage")).ForgotPasswordPage,
  KycProcessPage: async () => (await import("./screens/KycProcessPage")).KycProcessPage,
  RegistrationContinuePage: async () =>
    (await import("./screens/RegistrationContinuePage")).RegistrationContinuePage,
  RegistrationLinkPage: async () =>
    (await import("./screens/RegistrationLinkPage")).RegistrationLinkPage,
  RegistrationPage: async () => (await import("./screens/RegistrationPage")).RegistrationPage,
  RegistrationSuccessScreen: async () =>
    (await import("./screens/RegistrationSuccessScreen")).RegistrationSuccessScreen,
  RemindUsernamePage: async () => (await import("./screens/RemindUsernamePage")).RemindUsernamePage,
  PhoneCodePage: async () => (await import("./screens/PhoneCodePage")).PhoneCodePage,
};
