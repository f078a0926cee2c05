import type { Decimal } from "decimal.js";
import type { Json } from "@/core/backend/protocol";
import { plainText } from "@/core/formats/plainText";
import { readAmount } from "@/core/formats/readAmount";
import { isJsonObject } from "@/core/parsing/isJsonObject";
import { asInteger, asNumber, toText } from "@/core/parsing/singleValues";
import type { GamePicture } from "./fetchGameImagesByIds";

/** What somebody has won with a casino game. */
export interface CasinoWin {
  /** What the game is opened with. */
  readonly gameId: string;
  readonly gameName: string;
  /** As far as others may read it. */
  readonly playerUserName: string;
  readonly winAmount: Decimal;
  /** The code of the currency that it was won in; empty where nobody said. */
  readonly currencyId: string;
  readonly time: string;
  readonly picture?: GamePicture;
}

/** A win that names no game or no amount is none. */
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
