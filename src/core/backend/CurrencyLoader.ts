import { type CurrencyConfig, setCurrencyConfigs } from "@/core/session/currencyConfigs";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { End } from "@/core/state/End";
import { after } from "@/core/time/timers";
import type { Backend } from "./Backend";
import type { CustomCorvexAnswer } from "./CustomCorvexAnswer";
import { isMap } from "./isMap";
import type { Command, Json } from "./protocol";

const rid = "GET_CURRENCIES_CONFIG";
const firstDelay = 3000;

/** Keeps the rates and roundings of the partner's currencies current, one request a session. */
export class CurrencyLoader extends ChangeNotifier {
  private codes: readonly string[] = [];
  private delay = firstDelay;
  private stopRetry?: End;

  constructor(private readonly backend: Backend) {
    super();
  }

  start() {
    this.own(this.backend.answers.listen((answer) => this.onAnswer(answer)));
  }

  /** Each session asks anew; what an earlier one still waits for is dropped. */
  load(codes: readonly string[]) {
    this.codes = codes;
    this.delay = firstDelay;
    this.stopRetry?.();
    this.request();
  }

  private request() {
    if (this.codes.length > 0) this.backend.send(buildCurrenciesConfigRequest(this.codes));
  }

  private onAnswer(answer: CustomCorvexAnswer) {
    if (answer.rid !== rid) return;
    setCurrencyConfigs(readCurrencyConfigs(answer.data));
    // Without a session, or blocked for want of a proof, a request leads nowhere until the next.
    if (!answer.error || answer.isFromClient) return;
    this.stopRetry = this.own(after(this.delay, () => this.request()));
    this.delay *= 2;
  }
}

export const buildCurrenciesConfigRequest = (codes: readonly string[]): Command => ({
  command: "get",
  params: {
    source: "config.currency",
    what: { currency: [] },
    where: { currency: { iso_long: { "@in": codes } } },
  },
  rid,
});

export function readCurrencyConfigs({ currency }: { readonly currency?: Json }): CurrencyConfig[] {
  return isMap(currency) ? Object.values(currency).flatMap(readCurrencyConfig) : [];
}

/** All five values are needed; a currency without one of them is left out. */
function readCurrencyConfig(value: Json | undefined): CurrencyConfig[] {
  if (!isMap(value)) return [];
  const { id, name, rounding, iso_long: isoLong, rate } = value;
  const isComplete =
    Number.isInteger(id) &&
    typeof name === "string" &&
    Number.isInteger(rounding) &&
    typeof isoLong === "string" &&
    typeof rate === "number";
  return isComplete
    ? [{ id: id as number, name, rounding: rounding as number, isoLong, rate }]
    : [];
}
