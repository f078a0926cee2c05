/*
 * Loads the monthly net deposit limit with what is left of it, and takes the player to the bank's
 * page where it can be changed. `requestBankLink` asks for a link, checks it and opens the page;
 * when the page closes, the limit is loaded anew, since it may have changed there. A lost request,
 * a refusal and an unfit link all end in the same alert, with the backend's own text if there is
 * one.
 */
import type { Backend } from "@/core/backend/Backend";
import type { Command } from "@/core/backend/protocol";
import { showAlert } from "@/core/feedback/showAlert";
import { isSecureAddress } from "@/core/links/isSecureAddress";
import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";
import { readJsonPath } from "@/core/parsing/readJsonPath";
import { at, decimal, type Infer, object, optional } from "@/core/parsing/schemas";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { UserSessionController } from "@/features/auth/UserSessionController";
import { InForceResource } from "../InForceResource";
import { depositLimitsRequest } from "./depositLimitRequests";

const shape = {
  monthly: at("max_monthly_net_deposit", optional(decimal())),
  remaining: at("max_remaining_monthly_net_deposit", optional(decimal())),
};

/**
 * The player's limit on net deposits in a month (deposits less withdrawals), and how much of it is left.
 */
export type NetDepositLimits = Infer<typeof shape>;

export const readNetDepositLimits = object(shape);

const bankLinkRequest: Command = {
  command: "get_my_bank_start_link",
  params: {},
  rid: "GET_MY_BANK_START_LINK_NET_DEPOSIT",
};

/** The limit that only the player's bank can change. */
export class NetDepositLimitController extends ChangeNotifier {
  readonly limits: InForceResource<NetDepositLimits>;
  /** The link to the bank is loading. */
  isRequesting = false;

  constructor(
    private readonly backend: Backend,
    private readonly session: Pick<UserSessionController, "follow">,
  ) {
    super();
    this.limits = new InForceResource(backend, depositLimitsRequest, ({ data }) =>
      readNetDepositLimits(data.details, "details"),
    );
    this.include(this.limits);
  }

  start() {
    this.own(
      this.session.follow({
        onProfile: () => this.limits.refresh(),
        onLogout: () => {
          // Drops a link request that is still running, so that its answer opens no page after the
          // logout. Its callback then can't reset `isRequesting`, so the next line does.
          this.disposeOwned("link");
          this.setRequesting(false);
          this.limits.clear();
        },
      }),
    );
  }

  requestBankLink() {
    // One request at a time: a second tap does nothing until the first has its outcome.
    if (this.isRequesting) return;
    this.setRequesting(true);
    const dispose = this.backend.request(bankLinkRequest, (outcome) => {
      this.setRequesting(false);
      if (outcome.status === "lost") return tellError();
      if (outcome.status !== "answered") return tellError(outcome.answer.errorText);
      // An answer without a link becomes an empty text, which fails the check below and leads to
      // the alert.
      const url = readJsonPath(outcome.answer, ["details"], "text") ?? "";
      if (isSecureAddress(url)) this.openBankPage(url);
      else tellError();
    });
    this.own(dispose, "link");
  }

  private async openBankPage(url: string) {
    // The wait lasts until the page is closed, not just until it is shown; a reload before that
    // could bring the figures from before the change.
    await openPage("NetDepositRequestPage", { url });
    // Clearing first keeps the old figures from being shown while the new ones load.
    this.limits.clear();
    this.limits.refresh();
  }

  private setRequesting(next: boolean) {
    this.isRequesting = next;
    this.notify();
  }
}

/**
 * `||` and not `??`, because an empty error text from the backend should give way to the general
 * one as well.
 */
const tellError = (subtitle = "") =>
  showAlert(translate("USER.USER_PAGE.NET_DEPOSIT_LIMITS.ERROR_TITLE"), {
    subtitle: subtitle || translate("ERROR.SOMETHING_WENT_WRONG"),
    style: "destructive",
  });
