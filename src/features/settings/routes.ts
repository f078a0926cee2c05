/*
 * Maps page names to functions that import the page's module when called, so a screen's code isn't
 * loaded along with this table. The keys are the names that callers pass to openPage, as in
 * openPage("ThemePage"), so both must change together.
 */
import type { Routes } from "@/core/navigation/PageProps";

export const settingsRoutes: Routes = {
  AppNotificationsPage: async () =>
    (await import("./screens/AppNotificationsPage")).AppNotificationsPage,
  CashoutChangesSettingsPage: async () =>
    (await import("./screens/CashoutChangesSettingsPage")).CashoutChangesSettingsPage,
  CouponSettingsPage: async () => (await import("./screens/CouponSettingsPage")).CouponSettingsPage,
  LanguagePage: async () => (await import("./screens/LanguagePage")).LanguagePage,
  OddsChangesSettingsPage: async () =>
    (await import("./screens/OddsChangesSettingsPage")).OddsChangesSettingsPage,
  OddsFormatSettingsPage: async () =>
    (await import("./screens/OddsFormatSettingsPage")).OddsFormatSettingsPage,
  SettingsPage: async () => (await import("./screens/SettingsPage")).SettingsPage,
  ThemePage: async () => (await import("./screens/ThemePage")).ThemePage,
};
