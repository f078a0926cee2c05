import { closeRoute } from "@/core/navigation/closePage";
import { navigator, openPage, openSheet, type RouteParams } from "@/core/navigation/openPage";

export const openCashOutSheet = (dudId: number) =>
  openSheet("CashOutSheet", { dudId: String(dudId) });

export const openAutoCashoutScreen = (dudId: number) =>
  openPage("AutoCashoutScreen", { dudId: String(dudId) });

export const openCashoutChangesSettings = () => openPage("CashoutChangesSettingsPage");

/**
 * Closes the pages for cashing out this bet. Those of other bets stay: the player may have opened one
 * since.
 */
export function closeCashOutPages(dudId: number) {
  const routes = navigator.isReady() ? (navigator.getRootState()?.routes ?? []) : [];
  for (const { key, params } of routes) {
    const { name, arguments: given } = (params ?? {}) as Partial<RouteParams>;
    if (name !== "CashOutSheet" && name !== "AutoCashoutScreen") continue;
    if ((given as { dudId: string }).dudId === String(dudId)) closeRoute(key);
  }
}
