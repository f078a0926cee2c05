import type { Command } from "../backend/protocol";

/** Looks up any placed bet by its number, also those of other players. */
export const buildCheckDudStatusRequest = (dudId: number | string): Command => ({
  command: "check_dud_status",
  params: { dud_id: dudId },
  rid: "CHECK_DUD_STATUS",
});
