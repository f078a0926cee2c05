import type { Decimal } from "decimal.js";
import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import { at, decimal, object } from "@/core/parsing/schemas";

/** What the player has bet and won in the casino since the login, and the difference. */
export interface CasinoSessionPnl {
  readonly dudTotal: Decimal;
  readonly winTotal: Decimal;
  readonly profit: Decimal;
}

const read = object({
  dudTotal: at("CasinoDudTotal", decimal()),
  winTotal: at("CasinoWinTotal", decimal()),
  profit: at("Profitness", decimal()),
});

/** Throws if an amount is invalid: players must not read 0 instead. */
export const readCasinoSessionPnl = ({ data }: CustomCorvexAnswer): CasinoSessionPnl =>
  read(data.details, "details");
