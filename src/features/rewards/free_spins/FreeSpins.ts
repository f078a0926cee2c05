import type { BackendResource } from "@/core/backend/BackendResource";
import type { CasinoGame } from "@/core/content/CasinoGame";
import { reportError } from "@/core/diagnostics/reportError";
import { HttpError } from "@/core/http/HttpError";
import { readJsonPath } from "@/core/parsing/readJsonPath";
import { asInteger } from "@/core/parsing/singleValues";
import type { Disposer } from "@/core/state/Disposer";
import type { BonusesController } from "../BonusesController";
import { BonusesPart } from "../BonusesPart";
import { listResource } from "../listResource";
import { markExpiredGifts } from "../markExpiredGifts";
import { type FreeSpinBonus, parseFreeSpinBonuses } from "./FreeSpinBonus";

const buildListRequest = (acceptance: number, rid: string) => ({
  command: "get_free_spin_bonuses",
  params: { acceptance_type: acceptance, max_rows: 30 },
  rid,
});

const buildGameRequest = (definitionId: number) => ({
  command: "get_bonus_definition_games",
  params: { bonus_id: definitionId },
  rid: `GET_FREE_SPIN_GAME_ID${definitionId}`,
});

/** The player's free spins. The game of each kind is looked up once. */
export class FreeSpins extends BonusesPart {
  /** Free spins that can still be claimed. */
  readonly unclaimed: BackendResource<readonly FreeSpinBonus[]>;
  readonly activated: BackendResource<readonly FreeSpinBonus[]>;
  /** By `definitionId`. Missing games are looked up again with each reload. */
  private readonly games = new Map<number, CasinoGame>();
  private readonly lookups = new Map<number, Disposer>();

  constructor(bonuses: BonusesController) {
    super(bonuses);
    const listOf = (acceptance: number, rid: string) =>
      listResource(bonuses.backend, buildListRequest(acceptance, rid), parseFreeSpinBonuses);
    this.unclaimed = listOf(0, "GET_NEW_FREE_SPINS");
    this.activated = listOf(2, "GET_ACTIVATED_FREE_SPINS");
    this.include(...this.lists);
    this.own(() => this.endLookups());
    for (const list of this.lists) {
      this.own(markExpiredGifts(list));
      this.own(list.addListener(() => list.status === "loaded" && this.lookUpGames(list.value)));
    }
  }

  /** Loaded only when both lists are: before that, missing spins may still be in the other one. */
  get status() {
    return this.lists.find(({ status }) => status !== "loaded")?.status ?? "loaded";
  }

  private get lists() {
    return [this.unclaimed, this.activated];
  }

  readonly load = () => {
    for (const list of this.lists) list.load();
  };

  /** The spins in their current state; `undefined` once the player no longer has them. */
  find(id: number): FreeSpinBonus | undefined {
    return this.lists.flatMap(({ value }) => value).find((spins) => spins.id === id);
  }

  /** The game that the free spins are for, once it's known. */
  findGame({ definitionId }: Pick<FreeSpinBonus, "definitionId">): CasinoGame | undefined {
    return this.games.get(definitionId);
  }

  override forget() {
    this.endLookups();
    this.games.clear();
    for (const list of this.lists) list.clear();
  }

  private endLookups() {
    for (const dispose of this.lookups.values()) dispose();
    this.lookups.clear();
  }

  private lookUpGames(spins: readonly FreeSpinBonus[]) {
    for (const { definitionId } of spins) {
      const isKnown = this.games.has(definitionId) || this.lookups.has(definitionId);
      if (!isKnown) this.lookUpGame(definitionId);
    }
  }

  /** If no game is found, the next reload of the lists tries again. */
  private lookUpGame(definitionId: number) {
    const request = new AbortController();
    const finish = (game?: CasinoGame) => {
      if (request.signal.aborted) return;
      this.lookups.delete(definitionId);
      if (!game) return;
      this.games.set(definitionId, game);
      this.notify();
    };
    const { backend, services } = this.bonuses;
    const stopAsking = backend.request(buildGameRequest(definitionId), (outcome) => {
      const answer = outcome.status === "answered" ? outcome.answer : undefined;
      const games = answer && readJsonPath(answer, ["details", "Result"], "list");
      const gameId = asInteger(games?.[0]);
      if (gameId === undefined) return finish();
      services.fetchGame(String(gameId), request.signal).then(finish, (error) => {
        const isExpected = request.signal.aborted || error instanceof HttpError;
        if (!isExpected) reportError(error, "game of free spins");
        finish();
      });
    });
    this.lookups.set(definitionId, () => {
      stopAsking();
      request.abort();
    });
  }
}
