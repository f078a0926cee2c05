import type { Backend } from "@/core/backend/Backend";
import type { LoadStatus } from "@/core/backend/LoadStatus";
import type { Json, JsonObject } from "@/core/backend/protocol";
import { requestUntilAnswered } from "@/core/backend/requestUntilAnswered";
import type { RequestOutcome } from "@/core/backend/sendRequest";
import type { DudRecord } from "@/core/bets/DudRecord";
import type { CmsSettingsService } from "@/core/content/CmsSettingsService";
import { readAmount } from "@/core/formats/readAmount";
import { isJsonObject } from "@/core/parsing/isJsonObject";
import { objectsOf } from "@/core/parsing/listOf";
import { tryToRead } from "@/core/parsing/readLenient";
import { asBoolean, asText } from "@/core/parsing/singleValues";
import { currentUserId } from "@/core/session/currentUserId";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { Disposer } from "@/core/state/Disposer";
import type { PlayerUpdate } from "@/features/auth/PlayerUpdate";
import type { UserSessionController } from "@/features/auth/UserSessionController";
import type { UserSettingsController } from "@/features/settings/UserSettingsController";
import { DudCashOut } from "./cash_out/DudCashOut";
import { DudExplaining } from "./explain/DudExplaining";
import type { DudHistoryFilter } from "./filter/DudHistoryFilter";
import { DudGifts } from "./gifts/DudGifts";
import { BetGameScores } from "./history/BetGameScores";
import { DudRecords } from "./history/DudRecords";
import { chooseHistoryRequest } from "./history/historyRequests";
import { showDudWins } from "./news/showDudWins";
import { findSportDrawTooltip, readSportDrawRule, type SportDrawRuleModel } from "./news/sportDraw";
import { DudSharing } from "./share/DudSharing";

/**
 * The player's placed bets, kept current. `betIds` only changes when bets are added, removed or
 * reordered. Each card reads its own bet, so a new cash-out offer re-renders one card and not the list.
 */
export class MyBetsController extends ChangeNotifier {
  status: LoadStatus = "init";
  /** Why the bets couldn't be loaded, in the player's language. */
  errorText = "";
  /** `undefined`: all bets of the last 30 days. */
  filter: DudHistoryFilter | undefined;

  readonly cashOut: DudCashOut;
  readonly gifts: DudGifts;
  readonly sharing: DudSharing;
  readonly explaining: DudExplaining;

  private readonly bets = new DudRecords();
  private readonly games: BetGameScores;
  /** The player and filter for which the bets were last loaded. */
  private listed: { readonly playerId: string; readonly filter?: DudHistoryFilter } | undefined;
  private drawRule: SportDrawRuleModel | undefined;
  private tellsOfWins = false;
  /** How many pages show the bets. */
  private pageCount = 0;
  /**
   * Offers pushed while the bets were loading. Applied again afterwards, since the answer may hold older
   * ones.
   */
  private readonly newOffers: JsonObject[] = [];

  constructor(
    private readonly backend: Backend,
    private readonly session: Pick<UserSessionController, "follow" | "renewJwe">,
    private readonly cms: Pick<CmsSettingsService, "settings" | "addListener">,
  ) {
    super();
    this.games = new BetGameScores(backend, this.bets);
    this.cashOut = new DudCashOut(this, backend);
    this.gifts = new DudGifts(this, backend);
    this.sharing = new DudSharing(this, backend, session);
    this.explaining = new DudExplaining(this, backend);
    for (const part of [this.games, ...this.parts]) this.own(() => part.dispose());
  }

  private get parts() {
    return [this.cashOut, this.gifts, this.sharing, this.explaining];
  }

  /** The newest first. */
  get betIds(): readonly number[] {
    return this.bets.ids;
  }

  /** Whether the scores of the bets' games are being loaded. */
  get isLoadingScores(): boolean {
    return this.games.isLoadingScores;
  }

  start() {
    this.own(
      this.session.follow({
        onProfile: () => this.reload(),
        onLogout: () => this.forget(),
        onUpdate: (update) => this.onUpdate(update),
      }),
    );
    this.own(this.games.addListener(() => this.notify()));
    this.own(this.cms.addListener(() => this.readDrawRule()));
    this.readDrawRule();
    for (const part of this.parts) part.start();
  }

  find(dudId: number): DudRecord | undefined {
    return this.bets.find(dudId);
  }

  /**
   * Call it when a page that shows the bets mounts, and the returned disposer when it unmounts. After
   * the last page, the filter is reset and the subscription to scores ends.
   */
  show(): Disposer {
    this.pageCount += 1;
    return () => {
      this.pageCount -= 1;
      if (this.pageCount > 0) return;
      this.clearFilter();
      this.unsubscribeOpenDudScores();
    };
  }

  /**
   * For visible pages: reloads when a bet has been placed, until disposed. Bets on live games are
   * accepted some seconds after the tap, when the player may already be looking for them here.
   */
  awaitPlacedBets(): Disposer {
    return this.backend.answers.addListener(
      ({ error, data }) => !error && hasPlacedBets(data) && this.reload(),
    );
  }

  followSettings({ dudWinNotification }: UserSettingsController) {
    this.tellsOfWins = dudWinNotification.enabled;
  }

  /** Loads the bets. Known ones stay visible meanwhile, unless the player or the filter has changed. */
  reload() {
    const playerId = currentUserId();
    if (!playerId) return;
    const { filter, listed } = this;
    if (playerId !== listed?.playerId || filter !== listed.filter) {
      this.bets.replaceAll([]);
      this.games.close();
    }
    this.listed = { playerId, filter };
    this.errorText = "";
    this.newOffers.length = 0;
    const { request, read } = chooseHistoryRequest(filter);
    const begin = () => {
      this.setStatus("loading");
      return request;
    };
    const dispose = requestUntilAnswered(this.backend, begin, (outcome) =>
      this.onHistory(outcome, read),
    );
    this.own(dispose, "history");
  }

  applyFilter(filter: DudHistoryFilter | undefined) {
    this.filter = filter;
    this.reload();
    this.notify();
  }

  /** Takes effect with the next load. */
  clearFilter() {
    this.filter = undefined;
    this.notify();
  }

  unsubscribeOpenDudScores() {
    this.games.close();
  }

  private onHistory(
    outcome: RequestOutcome,
    read: ReturnType<typeof chooseHistoryRequest>["read"],
  ) {
    const bets =
      outcome.status === "answered"
        ? tryToRead(() => read(outcome.answer), "history of bets")
        : undefined;
    if (!bets) {
      this.errorText = outcome.status === "lost" ? "" : outcome.answer.errorText;
      return this.setStatus("error");
    }
    this.bets.replaceAll(bets);
    for (const offers of this.newOffers) this.takeOffers(offers);
    this.markDraws();
    this.games.loadScores();
    if (this.pageCount > 0) this.games.follow();
    this.setStatus("loaded");
  }

  private onUpdate({ settledDuds, superDuds, cashOuts }: PlayerUpdate) {
    if (settledDuds && this.tellsOfWins) showDudWins(settledDuds);
    if (settledDuds || superDuds) this.reload();
    if (!cashOuts) return;
    if (this.status === "loading") this.newOffers.push(cashOuts);
    this.takeOffers(cashOuts);
    this.notify();
  }

  private takeOffers(offers: JsonObject) {
    for (const [id, offer] of Object.entries(offers)) {
      const bet = this.find(Number(id));
      if (bet?.isOpen) this.bets.change(bet.id, readOffer(bet, offer));
    }
  }

  private readDrawRule() {
    const found = this.cms.settings?.sportsbook.sportDraw;
    this.drawRule = found && tryToRead(() => readSportDrawRule(found, "sportDraw"), "sport draw");
    this.markDraws();
    this.notify();
  }

  private markDraws() {
    const { drawRule } = this;
    for (const bet of this.bets.all) {
      const sportDrawTooltip = drawRule ? findSportDrawTooltip(bet, drawRule) : "";
      if (sportDrawTooltip !== bet.sportDrawTooltip) this.bets.change(bet.id, { sportDrawTooltip });
    }
  }

  private forget() {
    this.disposeOwned("history");
    this.listed = undefined;
    this.filter = undefined;
    this.errorText = "";
    this.bets.replaceAll([]);
    this.games.close();
    for (const part of this.parts) part.forgetPlayer();
    this.setStatus("init");
  }

  private setStatus(status: LoadStatus) {
    this.status = status;
    this.notify();
  }
}

/** Recognises newly placed bets in any answer, since several requests place them. */
const hasPlacedBets = ({ Data: placed }: JsonObject): boolean =>
  objectsOf(placed).some(({ dud_id }) => dud_id !== undefined);

/**
 * Reads a bet's cash-out offer from a push. Without an amount, the last offer stays; null withdraws it.
 */
function readOffer({ cashOut }: DudRecord, offer: Json | undefined) {
  if (!isJsonObject(offer)) return { cashOut: undefined, isCustomCashoutAllowed: false };
  const { amount, is_custom_cashout_allowed: isCustom } = offer;
  return {
    cashOut: amount === undefined ? cashOut : readAmount(asText(amount)),
    isCustomCashoutAllowed: asBoolean(isCustom) ?? false,
  };
}
