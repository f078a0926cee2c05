import type { Backend } from "@/core/backend/Backend";
import { partnerConfig } from "@/core/backend/PartnerConfig";
import type { Json } from "@/core/backend/protocol";
import type { RequestOutcome } from "@/core/backend/sendRequest";
import { onNewSession } from "@/core/backend/sessionEvents";
import { OddsFormatter, oddsFormats } from "@/core/formats/OddsFormatter";
import { isJsonObject } from "@/core/parsing/isJsonObject";
import { asInteger, asNumber } from "@/core/parsing/singleValues";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { after } from "@/core/time/timers";

const request = { command: "get_permissible_odds", params: {}, rid: "GET_PERMISSIBLE_ODDS" };
const firstDelay = 3000;

type Ladder = ReadonlyMap<number, string>;

const noLadder: Ladder = new Map();

/** Holds the odds format. Fractional odds can't be computed from a price: the backend lists them. */
export class PermissibleOddsController extends ChangeNotifier {
  /** The player's choice, one of `oddsFormats`. */
  oddsFormat: number = oddsFormats.decimal;
  /** Maps prices to fractional odds. */
  ladder = noLadder;
  isLoaded = false;
  /** Replaced only when prices are written differently: a new object re-renders all prices. */
  formatter = new OddsFormatter(this.readSettings());

  private delay = firstDelay;

  constructor(
    private readonly backend: Backend,
    /** Resolves once the first session has begun, or has failed to. */
    private readonly connect: () => Promise<void>,
  ) {
    super();
  }

  async start() {
    this.own(onNewSession(this.backend, () => this.reload()));
    await this.connect();
    if (!this.isDisposed) this.load();
  }

  setOddsFormat(oddsFormat: number) {
    this.oddsFormat = oddsFormat;
    this.update();
  }

  /** Loads the table of fractional odds. The last one stays in use meanwhile. */
  load() {
    this.isLoaded = false;
    this.update();
    this.own(
      this.backend.request(request, (outcome) => this.onOutcome(outcome)),
      "next step",
    );
  }

  private reload() {
    this.delay = firstDelay;
    this.load();
  }

  private onOutcome(outcome: RequestOutcome) {
    // Never sent, for lack of a connection: `onNewSession` loads again.
    if (outcome.status === "notSent") return;
    const details = outcome.status === "answered" && outcome.answer.data.details;
    if (!Array.isArray(details)) {
      this.own(
        after(this.delay, () => this.load()),
        "next step",
      );
      this.delay *= 2;
      return;
    }
    this.ladder = new Map([...this.ladder, ...details.flatMap(readStep)]);
    this.isLoaded = true;
    this.update();
  }

  private update() {
    const next = this.readSettings();
    const { settings } = this.formatter;
    const isSame =
      next.oddsFormat === settings.oddsFormat &&
      next.ladder === settings.ladder &&
      next.priceDecimals === settings.priceDecimals;
    if (!isSame) this.formatter = new OddsFormatter(next);
    this.notify();
  }

  private readSettings() {
    const { oddsFormat } = this;
    const ladder = oddsFormat === oddsFormats.fractional ? this.ladder : noLadder;
    return { oddsFormat, ladder, priceDecimals: partnerConfig().priceDecimals };
  }
}

/** One price with its fraction, or an empty list for an invalid entry. */
function readStep(step: Json): (readonly [price: number, fraction: string])[] {
  if (!isJsonObject(step)) return [];
  const price = asNumber(step.Price);
  const fraction = [asInteger(step.Numerator), asInteger(step.Denominator)];
  return price === undefined || fraction.includes(undefined) ? [] : [[price, fraction.join("/")]];
}
