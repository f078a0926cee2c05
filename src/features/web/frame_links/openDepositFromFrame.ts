import { openPage } from "@/core/navigation/openPage";
import type { BalanceKind } from "@/core/navigation/pages";
import { requireLogin } from "@/core/navigation/requireLogin";
import type { FrameHost } from "./FrameHost";

/** The page is loaded anew afterwards: it doesn't hear of the money otherwise. */
export function openDepositFromFrame(frame: FrameHost, balance: BalanceKind) {
  requireLogin(async () => {
    await openPage("DepositPage", { balance });
    frame.reload();
  }, frame.place);
}
