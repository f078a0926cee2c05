/*
 * Loads the games that have boosts, in two steps: `followBoosts` takes the ids from the boosts,
 * then the inherited subscription loads those games. The first loaded boosts open the
 * subscription, and later ones refresh it if the ids differ. Until there are ids, status changes
 * and reloads concern the boosts instead.
 */
import type { Command } from "@/core/backend/protocol";
import { retryWithBackoff } from "@/core/backend/retryWithBackoff";
import { GameListSubscription } from "@/core/sport/GameListSubscription";
import { buildGamesListRequest } from "@/core/sport/queries/buildGamesListRequest";
import type { BoostedSelectionsController } from "./BoostedSelectionsController";

type Boosts = Pick<BoostedSelectionsController, "status" | "boostedByGame" | "refresh">;

export class BoostedGamesController extends GameListSubscription {
  private boosts: Boosts | undefined;
  private gameIds: readonly number[] | undefined;

  /** Call it when the boosts change. Loads their games, unless they are the same as before. */
  followBoosts(boosts: Boosts) {
    this.boosts = boosts;
    const { status, boostedByGame } = boosts;
    // Once ids are known, a failed reload of the boosts leaves the games as they are.
    if (status === "error" && !this.gameIds) return this.tell("error");
    if (status !== "loaded") return;
    const former = this.gameIds;
    const gameIds = [...boostedByGame.keys()];
    // Compares ids and their order, as "3,7" with "3,7". Before the first load, `former` is
    // `undefined`, which differs even from the "" of an empty list, so `begin` runs then too.
    if (former?.join() === gameIds.join()) return;
    this.gameIds = gameIds;
    if (former) super.refresh();
    else this.begin();
  }

  private begin() {
    this.own(retryWithBackoff(this));
    // Reads the field at each call, so a refresh asks for the current ids.
    this.open({ request: () => buildRequest(this.gameIds) });
  }

  /** Without the boosts, we don't know which games to load: so reloads these first. */
  override refresh() {
    if (this.gameIds) return super.refresh();
    this.tell("loading");
    this.boosts?.refresh();
  }

  private tell(status: "loading" | "error") {
    this.status = status;
    this.notify();
  }
}

const buildRequest = (gameIds: readonly number[] = []): Command | undefined =>
  gameIds.length > 0
    ? { ...buildGamesListRequest(gameIds), rid: "SUBS_BOOSTED_MATCHES" }
    : undefined;
