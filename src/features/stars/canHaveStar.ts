import { frameValues } from "@/core/brand/frameValues";
import { isRacingSport } from "@/core/sport/catalog/isRacingSport";
import type { GameFields } from "@/core/sport/GameModel";

export type StarredGame = Pick<GameFields, "id" | "sport" | "team2Name">;

/**
 * Favourites are listed with the odds of the match winner, so only games between two sides can be
 * starred: no races, and no bets on who wins a whole competition.
 */
export const canHaveStar = ({ sport, team2Name }: StarredGame): boolean =>
  frameValues.hasSportFavorites && team2Name !== "" && !isRacingSport(sport.id);
