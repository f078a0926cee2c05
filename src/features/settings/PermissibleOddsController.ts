import type { Backend } from "@/core/backend/Backend";
import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import { isMap } from "@/core/backend/isMap";
import { partnerConfig } from "@/core/backend/PartnerConfig";
import type { Json } from "@/core/backend/protocol";
import { OddsFormatter, oddsFormats } from "@/core/formats/OddsFormatter";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { End } from "@/core/state/End";
import { after } from "@/core/time/timers";

const rid = "GET_PERMISSIBLE_ODDS";
const firstDelay = 3000;

type Ladder = ReadonlyMap<number, string>;

const noLadder: Ladder = new Map();

/** Says how prices are written. The fractions among them can't be computed: the backend lists them. */
export class PermissibleOddsController extends ChangeNotifier {
  /** The player's choice, one of `oddsFormats`. */
  oddsFormat: number = oddsFormats.decimal;
  /** The fraction of each price that has one. */
  ladder = noLadder;
  isLoaded = false;
  /** Another one as soon as prices are written differently, and no sooner. */
  formatter = new OddsFormatter(this.readSettings());

  private delay = firstDelay;
  private stopRetry?: End;

  constructor(
    private readonly backend: Backend,
    /** Resolves with the first session, or once it has failed to come. */
    private readonly connect: () => Promise<void>,
  ) {
    super();
  }

  async start() {
    this.own(this.backend.answers.listen((answer) => this.onAnswer(answer)));
    await this.connect();
    if (!this.isDisposed) this.load();
  }

  setOddsFormat(oddsFormat: number) {
    this.oddsFormat = oddsFormat;
    this.update();
  }

  /** Asks for the fractions. Those known by now can be read meanwhile. */
  load() {
    this.stopRetry?.();
    this.isLoaded = false;
    this.update();
    this.backend.send({ command: "get_permissible_odds", params: {}, rid });
  }

  private onAnswer({ rid: name, data, error, isFromClient }: CustomCorvexAnswer) {
    if (name === "RECONNECT") {
      this.delay = firstDelay;
      this.load();
    }
    // What never reached the backend is asked again with the next session.
    if (name !== rid || isFromClient) return;
    if (error || !Array.isArray(data.details)) {
      this.stopRetry = this.own(after(this.delay, () => this.load()));
      this.delay *= 2;
      return;
    }
    this.ladder = new Map([...this.ladder, ...data.details.flatMap(readStep)]);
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

/** A price and its fraction; whatever isn't one is left out. */
function readStep(step: Json): (readonly [price: number, fraction: string])[] {
  if (!isMap(step)) return [];
  const { Price: price, Numerator: numerator, Denominator: denominator } = step;
  const isComplete =
    typeof price === "number" && Number.isInteger(numerator) && Number.isInteger(denominator);
  return isComplete ? [[price, `${numerator}/${denominator}`]] : [];
}
