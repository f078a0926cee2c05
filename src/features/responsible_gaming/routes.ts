/*
 * Maps the names of the responsible gaming pages to functions that load their screens on demand. A
 * screen's module is imported when its function is called, not when this table is loaded.
 */
import type { Routes } from "@/core/navigation/PageProps";

/**
 * Each key equals the name of the component its module exports, and the function picks that export
 * after the import. The paths are written out as literals because bundlers have to find them
 * without running the code.
 */
export const responsibleGamingRoutes: Routes = {
  AccountClosurePage: async () => (await import("./screens/AccountClosurePage")).AccountClosurePage,
  AccountClosureReasonsPage: async () =>
    (await import("./screens/AccountClosureReasonsPage")).AccountClosureReasonsPage,
  AvailabilityPeriodPage: async () =>
    (await import("./screens/AvailabilityPeriodPage")).AvailabilityPeriodPage,
  BettingBlockPage: async () => (await import("./screens/BettingBlockPage")).BettingBlockPage,
  DepositLimitHelpCentrePage: async () =>
    (await import("./screens/DepositLimitHelpCentrePage")).DepositLimitHelpCentrePage,
  LimitsPage: async () => (await import("./screens/LimitsPage")).LimitsPage,
  NetDepositRequestPage: async () =>
    (await import("./screens/NetDepositRequestPage")).NetDepositRequestPage,
  PermanentExclusionInfoPage: async () =>
    (await import("./screens/PermanentExclusionInfoPage")).PermanentExclusionInfoPage,
  RealityCheckPage: async () => (await import("./screens/RealityCheckPage")).RealityCheckPage,
  SelfExclusionPage: async () => (await import("./screens/SelfExclusionPage")).SelfExclusionPage,
  SessionDurationPage: async () =>
    (await import("./screens/SessionDurationPage")).SessionDurationPage,
  TimeOutPage: async () => (await import("./screens/TimeOutPage")).TimeOutPage,
  TimePickerPage: async () => (await import("./screens/TimePickerPage")).TimePickerPage,
};
