import type { Decimal } from "decimal.js";
import type { Json } from "@/core/backend/protocol";
import { plainText } from "@/core/formats/plainText";
import { readAmount } from "@/core/formats/readAmount";
import { isJsonObject } from "@/core/parsing/isJsonObject";
import { asInteger, asNumber, toText } from "@/core/parsing/singleValues";
import type { GamePicture } from "./fetchGameImagesByIds";

/** A player's win in a casino game. */
export interface CasinoWin {
  /** The id that launches the game. */
  readonly gameId: string;
  readonly gameName: string;
  /** Partly hidden, since all players can see it. */
  readonly playerUserName: string;
  readonly winAmount: Decimal;
  /** Code of the currency of the win; empty if unknown. */
  readonly currencyId: string;
  readonly time: string;
  readonly picture?: GamePicture;
}

/** Returns an empty list if the game or the amount is missing. */
export function readCasinoWin(raw: Json): readonly CasinoWin[] {
  const item = isJsonObject(raw) ? raw : {};
  const gameId = asInteger(item.GameId);
  const winAmount = readAmount(asNumber(item.WinAmount));
  if (gameId === undefined || !winAmount) return [];
  return [
    {
      gameId: String(gameId),
      gameName: plainText(toText(item.GameName)),
      playerUserName: toText(item.PlayerUserName),
      winAmount,
      currencyId: toText(item.CurrencyId),
      time: toText(item.Time),
    },
  ];
}
