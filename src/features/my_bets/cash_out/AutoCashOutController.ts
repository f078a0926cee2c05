import type { Decimal } from "decimal.js";
import type { Backend } from "@/core/backend/Backend";
import { BackendResource } from "@/core/backend/BackendResource";
import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import type { UnknownOutcomePrompt } from "@/core/backend/MoneyRequest";
import { MoneyRequests } from "@/core/backend/MoneyRequests";
import type { Command } from "@/core/backend/protocol";
import { showAlert } from "@/core/feedback/showAlert";
import { readAmount } from "@/core/formats/readAmount";
import { translate } from "@/core/localization/translate";
import { openMyBetsPage } from "@/core/navigation/openMyBetsPage";
import { readJsonPath } from "@/core/parsing/readJsonPath";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { MyBetsController } from "../MyBetsController";
import { namedDud } from "../namedDud";
import { closeCashOutPages } from "./cashOutPages";

/** Auto cash-out: the bet is sold as soon as the offer reaches the minimum. */
export interface AutoCashOutRule {
  readonly minAmount?: Decimal;
  /** The part of the offer to cash out; all of it if missing. */
  readonly partialAmount?: Decimal;
}

/** Loads, sets and cancels the rules by which the backend cashes out bets automatically. */
export class AutoCashOutController extends ChangeNotifier {
  /** The rule of the bet on the open page. */
  readonly rule: BackendResource<AutoCashOutRule | undefined>;
  private dudId = 0;
  private readonly requests: MoneyRequests<number>;

  constructor(
    backend: Backend,
    private readonly myBets: Pick<MyBetsController, "reload">,
  ) {
    super();
    this.requests = new MoneyRequests(backend, rulePrompt);
    const request = () => build("get", this.dudId);
    this.rule = new BackendResource<AutoCashOutRule | undefined>(
      backend,
      request,
      readRule,
      undefined,
    );
    this.include(this.requests, this.rule);
  }

  /** True from the tap until the backend's answer. */
  isChanging(dudId: number): boolean {
    return this.requests.isUnderWay(dudId);
  }

  getAutoCashOut(dudId: number) {
    this.dudId = dudId;
    this.rule.load();
  }

  /** Call it on logout: the next player must not see this rule. */
  resetAutoCashOut() {
    this.rule.clear();
  }

  /** Call it directly in the tap handler, so that it sets the amounts that the player saw. */
  setAutoCashOut(dudId: number, { minAmount, partialAmount }: AutoCashOutRule) {
    const amounts = {
      min_amount: minAmount?.toNumber(),
      partial_amount: partialAmount?.toNumber(),
    };
    this.change(dudId, build("set", dudId, amounts), () => {
      closeCashOutPages(dudId);
      showAlert(translate("AUTO_CASHOUT.SUCCESS"), {
        style: "constructive",
        subtitle: translate("AUTO_CASHOUT.RULE_CREATED"),
        primaryAction: okAction(),
      });
    });
  }

  /** Call it directly in the tap handler, like `setAutoCashOut`. `onDone` should close the page. */
  cancelAutoCashOut(dudId: number, onDone: () => void) {
    this.change(dudId, build("cancel", dudId), onDone);
  }

  private change(dudId: number, command: Command, onDone: () => void) {
    this.requests.send(namedDud(dudId), command, (outcome) => {
      this.myBets.reload();
      if (outcome.status === "accepted") return onDone();
      if (outcome.status === "unknown") return;
      showAlert(translate("AUTO_CASHOUT.ERROR_DESCRIPTION"), {
        style: "destructive",
        subtitle: outcome.answer.errorText,
        primaryAction: okAction(),
        isError: true,
      });
    });
  }
}

function readRule(answer: CustomCorvexAnswer): AutoCashOutRule {
  const read = (name: string) => readAmount(readJsonPath(answer, ["details", name], "number"));
  return { minAmount: read("MinAmount"), partialAmount: read("PartialAmount") };
}

const build = (verb: "get" | "set" | "cancel", dudId: number, more = {}): Command => ({
  command: `${verb}_dud_auto_cashout`,
  params: { dud_id: dudId, ...more },
  rid: `${verb.toUpperCase()}_DUD_AUTO_CASHOUT`,
});

const okAction = () => ({ label: translate("AUTO_CASHOUT.OK"), style: "ok" }) as const;

const rulePrompt: UnknownOutcomePrompt = {
  title: "AUTO_CASHOUT.DOUBT.TITLE",
  question: "AUTO_CASHOUT.DOUBT.QUESTION",
  listName: "COUPON.DOUBT.MY_BETS",
  openList: openMyBetsPage,
};
