import type { Command } from "../backend/protocol";

/** Asks for any placed bet by its number, whoever's it is. */
export const buildCheckDudStatusRequest = (dudId: number | string): Command => ({
  command: "check_dud_status",
  params: { dud_id: dudId },
  rid: "CHECK_DUD_STATUS",
});
