/*
 * Sends the player's stake and unstake orders and keeps what the backend says about balance,
 * history, rewards and token price. Four resources hold the answers, and one `MoneyRequest` for
 * each kind of order does the sending. After `start()`, a profile reloads the resources and a
 * logout clears them; the outcome of an order reloads them, too. The estimates are computed here,
 * from the typed amount and the rate in the loaded balance.
 */
import type { Decimal } from "decimal.js";
import type { Backend } from "@/core/backend/Backend";
import { BackendResource } from "@/core/backend/BackendResource";
import { MoneyRequest, type UnknownOutcomePrompt } from "@/core/backend/MoneyRequest";
import type { OrderOutcome } from "@/core/backend/toOrderOutcome";
import { showAlert } from "@/core/feedback/showAlert";
import { showRefusal } from "@/core/feedback/showRefusal";
import { translate } from "@/core/localization/translate";
import { closePage } from "@/core/navigation/closePage";
import { navigationValues } from "@/core/navigation/navigationValues";
import { openPage } from "@/core/navigation/openPage";
import { tokenCurrency } from "@/core/session/tokenCurrency";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { UserSessionController } from "@/features/auth/UserSessionController";
import { estimateStakeRewards } from "./estimateStakeRewards";
import {
  readStakeBalance,
  readStakeHistory,
  readStakeRewards,
  readTokenPrice,
  type StakeBalance,
} from "./stakingRecords";

/**
 * The values are also the backend's command names and the keys of `orders`.
 */
export type StakingOrder = "stake" | "unstake";

/**
 * By default the `rid` is the command in capitals: "get_stake_balance" is answered as
 * "GET_STAKE_BALANCE".
 */
const ask = (command: string, rid = command.toUpperCase(), params = {}) => ({
  command,
  params,
  rid,
});

/**
 * The `rid` of the rewards is given explicitly because it is singular while the command is plural,
 * so the default wouldn't match.
 */
const requests = {
  balance: ask("get_stake_balance"),
  history: ask("get_stake_history"),
  rewards: ask("get_stake_rewards", "GET_STAKE_REWARD"),
  price: ask("get_rates", "GET_RATES", { currency_name_list: [tokenCurrency, ""] }),
};

/** Stakes and unstakes tokens, and loads the player's rewards. */
export class StakingController extends ChangeNotifier {
  readonly stakeBalance: BackendResource<StakeBalance | undefined>;
  readonly stakeHistory: BackendResource<ReturnType<typeof readStakeHistory>>;
  readonly stakeRewards: BackendResource<ReturnType<typeof readStakeRewards>>;
  /** As the backend writes it. */
  readonly stakedTokenPrice: BackendResource<string>;
  /** For the amount that was typed last. */
  estimates = estimateStakeRewards(0, "");

  /**
   * Separate requests, so a stake that is under way doesn't make `isUnderWay("unstake")` true.
   */
  private readonly orders: Readonly<Record<StakingOrder, MoneyRequest>>;

  constructor(
    backend: Backend,
    private readonly session: Pick<UserSessionController, "follow">,
  ) {
    super();
    this.stakeBalance = new BackendResource<StakeBalance | undefined>(
      backend,
      requests.balance,
      readStakeBalance,
      undefined,
    );
    this.stakeHistory = new BackendResource(backend, requests.history, readStakeHistory, []);
    this.stakeRewards = new BackendResource(backend, requests.rewards, readStakeRewards, []);
    this.stakedTokenPrice = new BackendResource(backend, requests.price, readTokenPrice, "");
    this.orders = {
      stake: new MoneyRequest(backend, this.promptOf("STAKE")),
      unstake: new MoneyRequest(backend, this.promptOf("UNSTAKE")),
    };
    // Has to come after the assignments above, because `answers` reads those fields.
    this.include(...this.answers, ...Object.values(this.orders));
  }

  /**
   * Call it after construction: until then neither a profile nor a logout reaches the controller.
   */
  start() {
    this.own(
      this.session.follow({ onProfile: () => this.refresh(), onLogout: () => this.forget() }),
    );
  }

  isUnderWay(order: StakingOrder): boolean {
    return this.orders[order].isUnderWay;
  }

  /**
   * Uses the rate that is known now, or an empty one before the balance has loaded. A balance that
   * arrives later doesn't change the estimates until the next call.
   */
  updateEstimates(amount: string) {
    this.estimates = estimateStakeRewards(amount, this.stakeBalance.value?.rate ?? "");
    this.notify();
  }

  /**
   * Call it directly in the tap handler, so that it orders what the player saw. `onDone` is called after
   * a success.
   */
  send(order: StakingOrder, amount: Decimal, onDone: () => void) {
    // A stake of 100 becomes the command "stake" with `{ amount: 100 }` and the `rid` "STAKE".
    const command = ask(order, order.toUpperCase(), { amount: amount.toNumber() });
    this.orders[order].send(command, (outcome) => {
      // Runs for every outcome, since an order whose outcome is unknown may have changed the
      // balance as well.
      this.refresh();
      if (outcome.status === "accepted") onDone();
      tell(outcome);
    });
  }

  /**
   * The orders aren't among them: a logout or a reload leaves those alone. The sequence here is
   * the one in which `refresh` goes through them.
   */
  private get answers() {
    return [this.stakeRewards, this.stakedTokenPrice, this.stakeBalance, this.stakeHistory];
  }

  private refresh() {
    for (const answer of this.answers) answer.refresh();
  }

  /**
   * The estimates are no resource, so they are reset by hand, and `notify` tells the listeners
   * about it.
   */
  private forget() {
    for (const answer of this.answers) answer.clear();
    this.estimates = estimateStakeRewards(0, "");
    this.notify();
  }

  /**
   * Takes the order in capitals, as part of the text keys: "STAKE" gives
   * `STAKE_AND_EARN.DOUBT.STAKE` and the same with `_AGAIN`.
   */
  private promptOf(order: string): UnknownOutcomePrompt {
    return {
      title: `STAKE_AND_EARN.DOUBT.${order}`,
      question: `STAKE_AND_EARN.DOUBT.${order}_AGAIN`,
      listName: "STAKE_AND_EARN.STAKING_HISTORY",
      openList: () => {
        // Position 1 is the withdrawals tab. It is set before the page is closed and opened anew,
        // so that the new page can start there.
        navigationValues.setValue("stakeAndEarnScreenIndex", { index: 1 });
        closePage("StakingPage");
        openPage("StakingPage");
      },
    };
  }
}

function tell(outcome: OrderOutcome) {
  // Says nothing here, because `MoneyRequest` was given its own prompt for unknown outcomes.
  if (outcome.status === "unknown") return;
  if (outcome.status === "accepted") {
    showAlert(translate("STAKE_AND_EARN.ALERT.SUCCESS_TITLE"), {
      style: "constructive",
      result: { outcome: "done" },
      subtitle: translate("STAKE_AND_EARN.ALERT.SUCCESS_SUBTITLE"),
    });
  } else {
    showRefusal(outcome.answer, "STAKE_AND_EARN.ALERT.ERROR_TITLE");
  }
}
