import type { Decimal } from "decimal.js";
import type { Backend } from "@/core/backend/Backend";
import type { LoadStatus } from "@/core/backend/LoadStatus";
import type { Doubt } from "@/core/backend/MoneyRequest";
import { MoneyRequests } from "@/core/backend/MoneyRequests";
import type { Command } from "@/core/backend/protocol";
import { readJsonPath } from "@/core/backend/readJsonPath";
import { showAlert } from "@/core/feedback/showAlert";
import { readAmount } from "@/core/formats/readAmount";
import { translate } from "@/core/localization/translate";
import { openMyBetsPage } from "@/core/navigation/openMyBetsPage";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { MyBetsController } from "../MyBetsController";
import { closeCashOutPages } from "./cashOutPages";

/** When a bet is sold by itself: as soon as the offer reaches the minimum. */
export interface AutoCashOutRule {
  readonly minAmount?: Decimal;
  /** How much of the offer the player takes then; all of it without one. */
  readonly partialAmount?: Decimal;
}

/** Sets the rules by which the backend sells bets, and takes them back. */
export class AutoCashOutController extends ChangeNotifier {
  /** The rule of the bet that the player looks at, as far as it's read. */
  rule: AutoCashOutRule | undefined;
  status: LoadStatus = "init";
  private readonly requests: MoneyRequests<number>;

  constructor(
    private readonly backend: Backend,
    private readonly myBets: Pick<MyBetsController, "reload">,
  ) {
    super();
    this.requests = new MoneyRequests(backend, ruleDoubt);
    this.include(this.requests);
  }

  /** From the tap to the answer. */
  isChanging(dudId: number): boolean {
    return this.requests.isUnderWay(dudId);
  }

  getAutoCashOut(dudId: number) {
    this.take("loading");
    const end = this.backend.ask(build("get", dudId), (outcome) => {
      if (outcome.status !== "answered") return this.take("error");
      const read = (name: string) =>
        readAmount(readJsonPath(outcome.answer, ["details", name], "number"));
      this.take("loaded", {
        minAmount: read("MinAmount"),
        partialAmount: read("PartialAmount"),
      });
    });
    this.own(end, "rule");
  }

  /** The player has left: the next one sees nothing of this rule. */
  resetAutoCashOut() {
    this.own(() => {}, "rule");
    this.take("init");
  }

  /** Call it from the tap itself. */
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

  /** Call it from the tap itself. `onDone` takes the player back. */
  cancelAutoCashOut(dudId: number, onDone: () => void) {
    this.change(dudId, build("cancel", dudId), onDone);
  }

  private change(dudId: number, command: Command, onDone: () => void) {
    this.requests.send(dudId, command, (outcome) => {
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

  private take(status: LoadStatus, rule?: AutoCashOutRule) {
    this.status = status;
    this.rule = rule;
    this.notify();
  }
}

const build = (verb: "get" | "set" | "cancel", dudId: number, more = {}): Command => ({
  command: `${verb}_dud_auto_cashout`,
  params: { dud_id: dudId, ...more },
  rid: `${verb.toUpperCase()}_DUD_AUTO_CASHOUT`,
});

const okAction = () => ({ label: translate("AUTO_CASHOUT.OK"), style: "ok" }) as const;

const ruleDoubt: Doubt = {
  title: "AUTO_CASHOUT.DOUBT.TITLE",
  question: "AUTO_CASHOUT.DOUBT.QUESTION",
  listName: "COUPON.DOUBT.MY_BETS",
  openList: openMyBetsPage,
};
