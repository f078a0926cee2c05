import type { Decimal } from "decimal.js";
import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import type { JsonObject } from "@/core/backend/protocol";
import { readAmount } from "@/core/formats/readAmount";
import { isJsonObject } from "@/core/parsing/isJsonObject";
import { readJsonPath } from "@/core/parsing/readJsonPath";
import type { Preferences } from "@/core/platform/Preferences";
import { currentUserId } from "@/core/session/currentUserId";
import { isPending, readDepositLimitEntry } from "./DepositLimitEntry";
import { type LimitFieldName, limitFields } from "./limitRules";

/** A higher limit that will replace the one in force. */
export interface HigherLimit {
  /** `undefined`: the limit will be removed. */
  readonly amount?: Decimal;
  /** In seconds since 1970. */
  readonly effectDate: number;
}

/** As typed; an empty text is no limit. */
export type LimitTexts = Readonly<Partial<Record<LimitFieldName, string>>>;

/**
 * In seconds: higher limits only take effect after a day, as a protection. Used if the backend's answer
 * has no date.
 */
const waitingTime = 86_400;

/**
 * Stores higher limits until they take effect, also across restarts: the backend only tells which limits
 * are in force.
 */
export class HigherLimits {
  private readonly key: string;

  /** `rid`: that of the request for the limits in force. */
  constructor(
    rid: string,
    private readonly preferences: Preferences,
  ) {
    this.key = `HIGHER_LIMITS_${rid}`;
  }

  readonly forget = () => {
    // After a switch of accounts, the player may return to this one.
    if (!currentUserId()) this.preferences.remove(this.key);
  };

  /**
   * The higher limit that will replace the one in force. `undefined` if the limit in force has changed
   * since the order: lowering it cancels the higher one.
   */
  find(field: LimitFieldName, inForce?: Decimal): HigherLimit | undefined {
    const saved = this.readSaved()[field];
    if (!inForce || !isJsonObject(saved) || saved.former !== inForce.toFixed()) return undefined;
    const effectDate = Number(saved.effectDate);
    return isPending({ effectDate })
      ? { amount: readAmount(String(saved.amount)), effectDate }
      : undefined;
  }

  /**
   * Call it before an order. Returns a function for the order's answer: it stores the higher limits, and
   * returns when they take effect, or `undefined` if none is higher.
   */
  compare(texts: LimitTexts, before: Readonly<Partial<Record<LimitFieldName, Decimal>>>) {
    return (answer: CustomCorvexAnswer): number | undefined => {
      const higher = limitFields.filter((field) => isHigher(texts[field], before[field]));
      if (higher.length === 0) return undefined;
      const entries = higher.map((field) => {
        const [former = "", amount = ""] = [before[field]?.toFixed(), texts[field]];
        const known = this.find(field, before[field]);
        // Requesting the same limit again doesn't restart the delay.
        const isKnown = known && (known.amount?.toFixed() ?? "") === amount;
        const effectDate = isKnown ? known.effectDate : findEffectDate(answer, field);
        return [field, { former, amount, effectDate }] as const;
      });
      this.preferences.saveObject(this.key, {
        ...this.preferences.readObject(this.key),
        [currentUserId()]: { ...this.readSaved(), ...Object.fromEntries(entries) },
      });
      return Math.max(...entries.map(([, { effectDate }]) => effectDate));
    };
  }

  private readSaved(): JsonObject {
    const saved = this.preferences.readObject(this.key)[currentUserId()];
    return isJsonObject(saved) ? saved : {};
  }
}

/**
 * Whether the typed limit is higher than the one in force. An empty text removes the limit, which counts
 * as higher.
 */
function isHigher(text: string | undefined, before: Decimal | undefined): boolean {
  if (text === undefined || !before) return false;
  return readAmount(text)?.gt(before) ?? true;
}

function findEffectDate(answer: CustomCorvexAnswer, field: LimitFieldName): number {
  const changes = readJsonPath(answer, ["details", "Changed"], "list") ?? [];
  const entry = changes
    .filter(isJsonObject)
    .map(readDepositLimitEntry)
    .find((one) => one?.period === field);
  return entry?.effectDate ?? Math.round(Date.now() / 1000) + waitingTime;
}
