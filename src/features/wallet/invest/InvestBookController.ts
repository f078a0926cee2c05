import type { Decimal } from "decimal.js";
import type { Backend } from "@/core/backend/Backend";
import { BackendResource } from "@/core/backend/BackendResource";
import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import { MoneyRequests } from "@/core/backend/MoneyRequests";
import type { OrderOutcome } from "@/core/backend/toOrderOutcome";
import { showAlert } from "@/core/feedback/showAlert";
import { showRefusal } from "@/core/feedback/showRefusal";
import { showToast } from "@/core/feedback/showToast";
import { translate } from "@/core/localization/translate";
import { tryToRead } from "@/core/parsing/readLenient";
import { asBoolean } from "@/core/parsing/singleValues";
import { currentCurrency } from "@/core/session/currentCurrency";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { UserSessionController } from "@/features/auth/UserSessionController";
import {
  type InvestBookTab,
  type InvestBrand,
  type InvestCollection,
  parseInvestBookTabs,
  parseInvestCollection,
  withCollection,
} from "./InvestBookTab";
import { type InvestmentItem, readInvestments } from "./InvestmentItem";
import {
  buildBurnOutRequest,
  buildCollectionRefreshRequest,
  buildInvestRequest,
  burnOutPrompt,
  collectionsRequest,
  investmentsRequest,
  investPrompt,
} from "./investRequests";

/** The tab with the property developers of all countries. */
export const allTabId = 0;

/** Investments in houses: the offers, those that the player has picked, and the shares that they own. */
export class InvestBookController extends ChangeNotifier {
  /** One tab for all countries, then one for each. */
  readonly tabs: BackendResource<readonly InvestBookTab[]>;
  /** The shares that the player owns. */
  readonly activeInvestments: BackendResource<readonly InvestmentItem[]>;
  /** The offers that the player has picked, in the order of the taps. */
  betslip: readonly InvestCollection[] = [];

  private readonly orders: MoneyRequests<number>;
  private readonly burnOuts: MoneyRequests<string>;

  constructor(
    private readonly backend: Backend,
    private readonly session: Pick<UserSessionController, "follow">,
  ) {
    super();
    this.tabs = new BackendResource(backend, collectionsRequest, (it) => this.readTabs(it), []);
    this.activeInvestments = new BackendResource<readonly InvestmentItem[]>(
      backend,
      investmentsRequest,
      readInvestments,
      [],
    );
    this.orders = new MoneyRequests(backend, investPrompt);
    this.burnOuts = new MoneyRequests(backend, burnOutPrompt);
    this.include(this.tabs, this.activeInvestments, this.orders, this.burnOuts);
  }

  start() {
    const { activeInvestments: held } = this;
    this.own(
      this.session.follow({ onProfile: () => held.refresh(), onLogout: () => held.clear() }),
    );
  }

  /** Searches the first tab, which has the property developers of all countries. */
  findBrand(key: string): InvestBrand | undefined {
    return this.tabs.value[0]?.brands.find((brand) => brand.key === key);
  }

  findCollection(id: number): InvestCollection | undefined {
    const collections = this.tabs.value[0]?.brands.flatMap((brand) => brand.collections);
    return collections?.find((one) => one.id === id);
  }

  /** Reloads an offer's figures, which change with every investment. Keeps the old ones on failure. */
  loadCollection(id: number) {
    this.own(
      this.backend.request(buildCollectionRefreshRequest(id), (outcome) => {
        if (outcome.status === "answered") this.takeCollection(outcome.answer);
      }),
      `collection ${id}`,
    );
  }

  addToBetslip(collection: InvestCollection) {
    if (this.betslip.some(({ id }) => id === collection.id)) return;
    this.setBetslip([...this.betslip, collection]);
  }

  removeFromBetslip(id: number) {
    this.setBetslip(this.betslip.filter((one) => one.id !== id));
  }

  clearBetslip() {
    this.setBetslip([]);
  }

  isInvesting(collectionId: number): boolean {
    return this.orders.isUnderWay(collectionId);
  }

  /**
   * Call it directly in the tap handler, so that it invests what the player saw. `onDone` is called
   * after a success.
   */
  invest(collectionId: number, amount: Decimal, onDone: () => void) {
    const request = buildInvestRequest(collectionId, currentCurrency(), amount);
    const thing = { id: collectionId, subject: this.findCollection(collectionId)?.name };
    this.orders.send(thing, request, (outcome) => {
      this.activeInvestments.refresh();
      this.loadCollection(collectionId);
      if (outcome.status === "unknown") return;
      // The service behind the backend reports its refusals in `HasError`, within an accepted answer.
      if (outcome.status !== "accepted" || asBoolean(outcome.answer.data.HasError)) {
        return showInvestError(outcome.answer);
      }
      onDone();
      showToast(translate("INVEST_BOOK.TOAST.ACCEPTED"), { type: "success" });
    });
  }

  isBurningOut({ key }: InvestmentItem): boolean {
    return this.burnOuts.isUnderWay(key);
  }

  /** Sells an investment back, or a part of it. Call it directly in the tap handler, like `invest`. */
  burnOut(investment: InvestmentItem, amount: Decimal, onDone: () => void) {
    const request = buildBurnOutRequest(investment, amount);
    const thing = { id: investment.key, subject: investment.name };
    this.burnOuts.send(thing, request, (outcome) => this.onBurnOut(outcome, onDone));
  }

  private onBurnOut(outcome: OrderOutcome, onDone: () => void) {
    this.activeInvestments.refresh();
    if (outcome.status === "unknown") return;
    const isDone =
      outcome.status === "accepted" && asBoolean(outcome.answer.data.HasError) === false;
    if (!isDone) return showInvestError(outcome.answer);
    onDone();
    showAlert(translate("INVEST_BOOK.BURN_OUT_ALERT.SUCCESS_TITLE"), {
      style: "constructive",
      result: { outcome: "done" },
    });
  }

  /** An empty answer is invalid: keeps the current tabs. */
  private readTabs({ data }: CustomCorvexAnswer): readonly InvestBookTab[] {
    const countries = parseInvestBookTabs(data.Data);
    if (countries.length === 0) return this.tabs.value;
    const brands = countries.flatMap((tab) => tab.brands);
    return [{ id: allTabId, name: "INVEST_BOOK_PAGE.ALL_TAB.TITLE", brands }, ...countries];
  }

  private takeCollection({ data }: CustomCorvexAnswer) {
    const collection = tryToRead(() => parseInvestCollection(data.Data), "invest book collection");
    if (collection) this.tabs.replace(withCollection(this.tabs.value, collection));
  }

  private setBetslip(next: readonly InvestCollection[]) {
    this.betslip = next;
    this.notify();
  }
}

const showInvestError = (answer: CustomCorvexAnswer) =>
  showRefusal(answer, "INVEST_BOOK.DIALOG.TITLE");
