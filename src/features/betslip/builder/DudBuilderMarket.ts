import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import { isJsonObject } from "@/core/parsing/isJsonObject";
import { objectsOf } from "@/core/parsing/listOf";
import { readJsonPath } from "@/core/parsing/readJsonPath";
import { toNumber, toText } from "@/core/parsing/singleValues";
import { combinationKeys } from "./combinationKeys";

/** A market of the bet builder, with what can still be added to the player's picks. */
export interface DudBuilderMarket {
  readonly kind: string;
  /** Keys of the outcomes that can be added, from `combinationKeys`. */
  readonly keys: readonly string[];
}

/** Returns an empty list if the answer can't be read. */
export function readDudBuilderMarkets(answer: CustomCorvexAnswer): readonly DudBuilderMarket[] {
  const [game] = readJsonPath(answer, ["details"], "list") ?? [];
  return objectsOf(isJsonObject(game) ? game.DudBuilderMarkets : undefined).map((market) => ({
    kind: toText(market.Kind),
    keys: objectsOf(market.Events)
      .filter(({ K }) => toNumber(K) > 0)
      .flatMap((event) =>
        combinationKeys({
          marketKind: toText(market.Kind),
          base: toNumber(market.NameNumber),
          additionalSequence: toNumber(market.AdditionalSequence),
          sequence: toNumber(market.Sequence),
          pointSequence: toNumber(market.PointSequence),
          homeValue: toNumber(event.HomeValue),
          awayValue: toNumber(event.AwayValue),
          names: [toText(event.Kind), toText(event.Name)],
        }),
      ),
  }));
}
