import type { Backend } from "@/core/backend/Backend";
import { BackendResource } from "@/core/backend/BackendResource";
import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import { showAlert } from "@/core/feedback/showAlert";
import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";
import { openHelpPage } from "@/core/navigation/pageOpeners";
import { isJsonObject } from "@/core/parsing/isJsonObject";
import { readJsonPath } from "@/core/parsing/readJsonPath";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { atTime } from "@/core/time/atTime";
import type { UserSessionController } from "@/features/auth/UserSessionController";
import { type DepositLimitEntry, isPending, readDepositLimitEntry } from "./DepositLimitEntry";
import { type DepositLimits, readLimitsAnswer } from "./DepositLimits";
import {
  buildSetDepositLimitsRequest,
  buildSetDepositLimitsV2Request,
  depositLimitsRequest,
  externalDataRequest,
} from "./depositLimitRequests";
import { noExternalData, readExternalDepositLimitData } from "./ExternalDepositLimitData";
import { readTypedAmount } from "./LimitFormState";
import { type DepositLimitPeriod, limitPeriods, type PeriodTexts } from "./limitRules";
import { OwnLimits } from "./OwnLimits";
import { tellLimitOutcome } from "./tellLimitOutcome";

const textOf = (name: string) => translate(`USER.USER_PAGE.DEPOSIT-LIMITS.${name}`);

const titles = {
  inForce: "USER.USER_PAGE.DEPOSIT_LIMITS.SUCCESS_DIALOG.TITLE",
  refused: "USER.USER_PAGE.DEPOSIT-LIMITS.ERROR_TITLE",
};

/** Error codes: the limit was changed too recently. */
const tooEarly = ["3105", "3108"];

/**
 * Error codes: a third-party assistant has to review the limit with the player first. For this command,
 * 99 is a plain refusal, and no timeout.
 */
const reviewNeeded = ["99", "3151"];

/** The player's own limits on deposits. */
export class DepositLimitController extends ChangeNotifier {
  readonly limits: OwnLimits<DepositLimits>;
  /** A higher limit that isn't in force yet. */
  pendingEntry?: DepositLimitEntry;
  private readonly externalData: BackendResource<typeof noExternalData>;

  constructor(
    backend: Backend,
    private readonly session: Pick<UserSessionController, "follow">,
  ) {
    super();
    this.limits = new OwnLimits(backend, depositLimitsRequest, readLimitsAnswer);
    this.externalData = new BackendResource(
      backend,
      externalDataRequest,
      (answer) => readExternalDepositLimitData(answer, ["details"]),
      noExternalData,
    );
    this.include(this.limits, this.externalData);
  }

  /** Whether the assistant can open: it needs both codes. */
  get hasExternalLimits(): boolean {
    const { entranceCode, token } = this.externalData.value;
    return entranceCode !== "" && token !== "";
  }

  start() {
    this.limits.follow(this.session);
    this.own(
      this.session.follow({
        onLogout: () => {
          this.externalData.clear();
          this.setPending(undefined);
        },
      }),
    );
  }

  setDepositLimits(texts: PeriodTexts) {
    this.limits.set(buildSetDepositLimitsRequest(texts), (answer) => {
      if (tooEarly.includes(answer.errorCode)) this.tellTooEarly();
      else tellLimitOutcome(answer, titles);
    });
  }

  /** For sites where an assistant reviews each new limit. */
  setDepositLimitsV2(texts: PeriodTexts) {
    if (this.limits.isSaving) return;
    this.externalData.load();
    this.limits.set(
      buildSetDepositLimitsV2Request(texts),
      (answer) => {
        if (reviewNeeded.includes(answer.errorCode)) this.onReviewNeeded();
        else if (answer.error) this.tellRefusal(answer.errorText);
        else if (readChanges(answer).length > 0) tellLimitOutcome(answer, titles);
        else this.beginReview(answer);
      },
      reviewNeeded,
    );
  }

  /** Sets the limit for one period, on sites where that removes the limits for the other periods. */
  setSingleDepositLimit(texts: PeriodTexts) {
    const [period, ...others] = limitPeriods.filter((name) => texts[name].trim() !== "");
    const amount = period && readTypedAmount(texts[period]);
    if (!amount || amount.isNegative() || others.length > 0 || this.limits.isSaving) return;
    const former = this.pendingEntry;
    // The pending limit is unknown until the answer arrives.
    this.setPending(undefined);
    this.limits.set(buildSetDepositLimitsV2Request({ [period]: amount.toNumber() }), (answer) => {
      if (answer.error) {
        this.setPending(former);
        return this.tellRefusal(answer.errorText);
      }
      const changes = readChanges(answer);
      const isReviewed = readJsonPath(answer, ["details", "ExternalData"], "object") !== undefined;
      if (changes.length === 0 && isReviewed) return this.beginReview(answer);
      this.setPending(findPending(changes, period));
      tellLimitOutcome(answer, titles);
    });
  }

  /** Reloads the limits afterwards, since the player may have changed them with the assistant. */
  readonly openAssistant = async () => {
    const { entranceCode, token: modalToken } = this.externalData.value;
    await openPage("DepositLimitHelpCentrePage", { entranceCode, modalToken });
    this.limits.clear();
    this.limits.refresh();
  };

  /** Nothing has changed yet: the answer holds the codes for the assistant. */
  private beginReview(answer: CustomCorvexAnswer) {
    this.externalData.replace(readExternalDepositLimitData(answer, ["details", "ExternalData"]));
    this.openAssistant();
  }

  private onReviewNeeded() {
    if (this.hasExternalLimits) return this.openAssistant();
    this.limits.renew();
    this.tellRefusal(textOf("ERROR_99_TITLE"));
  }

  private setPending(entry: DepositLimitEntry | undefined) {
    this.pendingEntry = entry;
    const begin = () => {
      this.setPending(undefined);
      this.limits.refresh();
    };
    this.own(entry ? atTime(entry.effectDate * 1000, begin) : () => undefined, "pending");
    this.notify();
  }

  private tellRefusal(subtitle: string) {
    showAlert(textOf("ERROR_3105_TITLE"), { subtitle, style: "destructive" });
  }

  private tellTooEarly() {
    const [start, link = "", end] = [1, 2, 3].map((part) =>
      textOf(`ERROR_3105_DESCRIPTION_${part}`),
    );
    showAlert(textOf("ERROR_3105_TITLE"), {
      subtitle: `${start} ${link} ${end}`,
      primaryAction: { label: link, style: "ok", onPressed: openHelpPage },
      lastAction: { label: "OK", style: "ok" },
    });
  }
}

const readChanges = (answer: CustomCorvexAnswer) =>
  readJsonPath(answer, ["details", "Changed"], "list") ?? [];

/** The changed limit for this period, if it isn't in force yet. */
function findPending(changes: ReturnType<typeof readChanges>, period: DepositLimitPeriod) {
  const entries = changes.filter(isJsonObject).map(readDepositLimitEntry);
  const entry = entries.find((one) => one?.period === period);
  return entry && isPending(entry) ? entry : undefined;
}
