import type { Backend } from "@/core/backend/Backend";
import type { LoadStatus } from "@/core/backend/LoadStatus";
import type { Json, JsonObject } from "@/core/backend/protocol";
import { requestUntilAnswered } from "@/core/backend/requestUntilAnswered";
import type { RequestOutcome } from "@/core/backend/sendRequest";
import { buildSettings } from "@/core/config/buildSettings";
import { siteConfig } from "@/core/config/siteConfig";
import type { CMSConfigPaymentModel } from "@/core/content/CmsSettings";
import type { CmsSettingsService } from "@/core/content/CmsSettingsService";
import { cmsPartnerApiBase } from "@/core/content/cmsUrls";
import { reportError } from "@/core/diagnostics/reportError";
import { HttpError } from "@/core/http/HttpError";
import { httpGetJson } from "@/core/http/httpGetJson";
import { isJsonObject } from "@/core/parsing/isJsonObject";
import { asInteger } from "@/core/parsing/singleValues";
import { runningPlatform } from "@/core/platform/runningPlatform";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import {
  type PaymentDirection,
  type PaymentSystemModel,
  parsePaymentSystem,
} from "./PaymentSystemModel";

const request = { command: "payment_services_v2", params: {}, rid: "GET_PAYMENT_SERVICES" };

/** The methods that are open to the player, in one direction. */
export class PaymentMethods extends ChangeNotifier {
  status: LoadStatus = "init";
  systems: readonly PaymentSystemModel[] = [];

  constructor(
    private readonly backend: Backend,
    private readonly settings: CmsSettingsService,
    private readonly direction: PaymentDirection,
  ) {
    super();
  }

  /** Shows "loading" before `load` can be called. */
  wait() {
    this.change("loading");
  }

  /** Keeps the current methods while it loads. */
  load() {
    const begin = () => {
      this.wait();
      return request;
    };
    this.own(
      requestUntilAnswered(this.backend, begin, (outcome) => this.onOutcome(outcome)),
      "load",
    );
  }

  /** Called on logout. */
  clear() {
    this.disposeOwned("load");
    this.change("init", []);
  }

  private async onOutcome(outcome: RequestOutcome) {
    if (outcome.status !== "answered") return this.change("error");
    const fetching = new AbortController();
    this.own(() => fetching.abort(), "load");
    try {
      const taxes = this.settings.settings?.payment.paymentMethodTaxMaps;
      const catalogue = await fetchPaymentSystems(taxes, fetching.signal);
      if (fetching.signal.aborted) return;
      const ids = parsePaymentServiceIds(outcome.answer.data)[this.direction];
      this.change("loaded", buildPaymentSystemList(catalogue, ids));
    } catch (error) {
      if (fetching.signal.aborted) return;
      if (!(error instanceof HttpError)) reportError(error, "payment methods");
      this.change("error");
    }
  }

  private change(status: LoadStatus, systems = this.systems) {
    this.status = status;
    this.systems = systems;
    this.notify();
  }
}

/**
 * All payment methods in the CMS, for both directions. Rejects on failure: an empty list would tell
 * players that they can't pay at all.
 */
async function fetchPaymentSystems(
  taxes?: CMSConfigPaymentModel["paymentMethodTaxMaps"],
  signal?: AbortSignal,
): Promise<readonly PaymentSystemModel[]> {
  const { data } = await httpGetJson(`${cmsPartnerApiBase()}/payments`, { signal });
  const list: Json | undefined = typeof data === "string" ? JSON.parse(data) : data;
  if (!Array.isArray(list)) throw new TypeError("Payment methods must be a list.");
  return list.filter(isJsonObject).map((item) => parsePaymentSystem(item, taxes));
}

/** The methods that the backend offers the player, by their ids, in its order. */
type PaymentServiceIds = Readonly<Record<PaymentDirection, readonly number[]>>;

const parsePaymentServiceIds = ({ deposit, withdraw }: JsonObject): PaymentServiceIds => ({
  deposit: idsOf(deposit),
  withdrawal: idsOf(withdraw),
});

const idsOf = (raw: Json | undefined) =>
  Array.isArray(raw) ? raw.flatMap((id) => asInteger(id) ?? []) : [];

/** Id of a method that the backend offers, but for which the app has no form. */
const webOnlyId = 16112;

/** Payment with crypto tokens, only offered in builds for real money. */
const tokenId = 9118;

/** The methods that the backend offers and the CMS describes. */
function buildPaymentSystemList(
  catalogue: readonly PaymentSystemModel[],
  offeredIds: readonly number[],
): readonly PaymentSystemModel[] {
  const blocked = siteConfig().payments.blockedPayments[runningPlatform];
  const hidden = new Set([webOnlyId, ...(Array.isArray(blocked) ? blocked.map(Number) : [])]);
  if (!buildSettings.realMoneyGamingEnabled) hidden.add(tokenId);
  return offeredIds
    .filter((id) => !hidden.has(id))
    .flatMap((id) => catalogue.find(({ paymentId }) => paymentId === id) ?? [])
    .sort((a, b) => a.order - b.order);
}
