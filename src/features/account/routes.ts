/*
 * Maps page names to functions that load the page's module and return its component. A module is
 * imported when its function is called, so importing this table doesn't load the screens through
 * it.
 */
import type { Routes } from "@/core/navigation/PageProps";

/**
 * The keys are the names by which pages are opened, and the `Routes` type checks them.
 */
export const accountRoutes: Routes = {
  // `import()` resolves to the whole module, so the entry picks the named export. Renaming a
  // page's component means changing it here as well. The path stays a literal because bundlers
  // have to find it without running the code.
  MessageDetailsPage: async () => (await import("./screens/MessageDetailsPage")).MessageDetailsPage,
  MessagesFilterPage: async () => (await import("./screens/MessagesFilterPage")).MessagesFilterPage,
  MultiWalletPage: async () => (await import("./screens/MultiWalletPage")).MultiWalletPage,
  NatureOfWorkPage: async () => (await import("./screens/NatureOfWorkPage")).NatureOfWorkPage,
  PersonalInformationPage: async () =>
    (await import("./screens/PersonalInformationPage")).PersonalInformationPage,
  ReferFriendPage: async () => (await import("./screens/ReferFriendPage")).ReferFriendPage,
  SaferGamblingPage: async () => (await import("./screens/SaferGamblingPage")).SaferGamblingPage,
  SecuritySettingsPage: async () =>
    (await import("./screens/SecuritySettingsPage")).SecuritySettingsPage,
  UserChangeAvatarPage: async () =>
    (await import("./screens/UserChangeAvatarPage")).UserChangeAvatarPage,
  UserPage: async () => (await import("./screens/UserPage")).UserPage,
  UserChangePassword: async () => (await import("./screens/UserChangePassword")).UserChangePassword,
  SessionInfoPage: async () => (await import("./screens/SessionInfoPage")).SessionInfoPage,
  WinLossFilterPage: async () => (await import("./screens/WinLossFilterPage")).WinLossFilterPage,
  WinLossPage: async () => (await import("./screens/WinLossPage")).WinLossPage,
  MessagesPage: async () => (await import("./screens/MessagesPage")).MessagesPage,
};
