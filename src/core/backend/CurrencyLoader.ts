import { type CurrencyConfig, setCurrencyConfigs } from "@/core/session/currencyConfigs";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { after } from "@/core/time/timers";
import { isJsonObject } from "../parsing/isJsonObject";
import { mapLenient } from "../parsing/readLenient";
import { integer, number, object, required, text } from "../parsing/schemas";
import type { Backend } from "./Backend";
import type { Command, JsonObject } from "./protocol";
import type { RequestOutcome } from "./sendRequest";

const firstDelay = 3000;

/** Keeps the rates and roundings of the partner's currencies current, one request a session. */
export class CurrencyLoader extends ChangeNotifier {
  private codes: readonly string[] = [];
  private delay = firstDelay;

  constructor(private readonly backend: Backend) {
    super();
  }

  /** Called for each session. Cancels the request of an earlier one. */
  load(codes: readonly string[]) {
    this.codes = codes;
    this.delay = firstDelay;
    this.request();
  }

  private request() {
    if (this.codes.length === 0) return;
    const request = buildCurrenciesConfigRequest(this.codes);
    this.own(
      this.backend.request(request, (outcome) => this.onOutcome(outcome)),
      "next step",
    );
  }

  private onOutcome(outcome: RequestOutcome) {
    // An answer without any currency keeps the last rates: without rates, no amount could be converted.
    if (outcome.status === "answered") {
      const found = readCurrencyConfigs(outcome.answer.data);
      if (found.length > 0) setCurrencyConfigs(found);
      return;
    }
    // Blocked by the CAPTCHA gate: a retry would fail, too, until the next session.
    if (outcome.status === "notSent" && outcome.answer.errorCode) return;
    this.own(
      after(this.delay, () => this.request()),
      "next step",
    );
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
  rid: "GET_CURRENCIES_CONFIG",
});

const readCurrency = object({
  id: required(integer()),
  name: required(text()),
  rounding: required(integer()),
  isoLong: required(text()),
  rate: required(number()),
});

/** All five values are needed; a currency without one of them is left out. */
const readCurrencyConfigs = ({ currency }: JsonObject): readonly CurrencyConfig[] =>
  mapLenient(
    Object.values(isJsonObject(currency) ? currency : {}),
    (raw) => readCurrency(raw, "currency"),
    "currencies",
  );
