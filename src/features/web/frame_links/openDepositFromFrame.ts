import { openPage } from "@/core/navigation/openPage";
import type { BalanceKind } from "@/core/navigation/pages";
import { requireLogin } from "@/core/navigation/requireLogin";
import type { FrameHost } from "./FrameHost";

/** Reloads the frame afterwards: the game wouldn't know of the new money otherwise. */
export function openDepositFromFrame(frame: FrameHost, balance: BalanceKind) {
  requireLogin(async () => {
    await openPage("DepositPage", { balance });
    frame.reload();
  }, frame.place);
}
