import type { Outcome } from "@/core/backend/askOver";
import { askUntilAnswered } from "@/core/backend/askUntilAnswered";
import type { Backend } from "@/core/backend/Backend";
import type { LoadStatus } from "@/core/backend/LoadStatus";
import type { CmsSettingsService } from "@/core/content/CmsSettingsService";
import { reportError } from "@/core/diagnostics/reportError";
import { HttpError } from "@/core/http/HttpError";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { buildPaymentSystemList } from "./buildPaymentSystemList";
import { fetchPaymentSystems } from "./fetchPaymentSystems";
import type { PaymentDirection, PaymentSystemModel } from "./PaymentSystemModel";
import { parsePaymentServiceIds } from "./parsePaymentServiceIds";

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

  /** Something has to be known first. */
  wait() {
    this.change("loading");
  }

  /** What is shown stays shown meanwhile. */
  load() {
    const begin = () => {
      this.wait();
      return request;
    };
    this.own(
      askUntilAnswered(this.backend, begin, (outcome) => this.onOutcome(outcome)),
      "load",
    );
  }

  /** Another player may have others. */
  clear() {
    this.endOwned("load");
    this.change("init", []);
  }

  private async onOutcome(outcome: Outcome) {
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
