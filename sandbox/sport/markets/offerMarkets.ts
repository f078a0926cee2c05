/*
 * Decides which markets a game gets, and which part of the game each one covers, from the sport's
 * rules and the current period. Timed sports and sports played in sets take separate paths, and
 * both fill one list.
 */
import type { Play, Score } from "../play/Play";
import type { SetRules } from "../play/SetsPlay";
import { hasFewPoints, type TimedRules } from "../play/TimedPlay";
import type { Lines } from "./Lines";
import type { MarketBook } from "./MarketBook";
import { type Offer, OfferList } from "./OfferList";

export function offerMarkets(
  rules: TimedRules | SetRules,
  play: Play,
  opinion: Score,
  book: MarketBook,
  lines: Lines,
): readonly Offer[] {
  const list = new OfferList(play, opinion, book, lines);
  if ("minutes" in rules) offerTimed(list, rules, play.period);
  else offerSets(list, rules, play.period);
  return list.offers;
}

function offerTimed(list: OfferList, rules: TimedRules, period: number) {
  const isLow = hasFewPoints(rules);
  // Where draws count, the main markets leave out overtime, so a game tied after regular time is a
  // draw even if overtime then finds a winner.
  const scope = rules.hasDraws ? "regular" : "game";
  list.add(rules.hasDraws ? "result" : "winnerWithOvertime", scope);
  if (rules.hasDraws && rules.overtime) list.add("finalWinner", "game");
  list.addLines("total", scope, 3);
  list.addLines("handicap", scope, isLow ? 1 : 3);
  // These markets depend on single scores, which only the CellForecast of low-scoring sports can
  // tell apart.
  if (isLow) {
    if (rules.hasDraws) list.add("doubleChance", scope);
    list.add("bothScore", scope);
    list.add("oddOrEven", scope);
    list.add("correctScore", scope);
  }
  list.addLines("homeTotal", scope);
  list.addLines("awayTotal", scope);
  // A single period would repeat the markets of the whole game, and overtime periods get none of
  // their own.
  if (rules.periods === 1 || period > rules.periods) return;
  list.add(isLow ? "result" : "winner", period);
  list.addLines("total", period);
  if (!isLow) list.addLines("handicap", period);
}

function offerSets(list: OfferList, { match, hidesPoints }: SetRules, period: number) {
  const isLong = match.target > 3;
  list.add("winner", "game");
  if (hidesPoints) {
    list.addLines("total", "game", isLong ? 3 : 1);
    for (const base of [-1.5, 1.5]) list.add("handicap", "game", base, base < 0 ? 1 : 2);
    list.add("oddOrEven", "game");
  } else {
    list.addLines("total", "points", 3);
    list.addLines("handicap", "points");
    // Best of three ends after 2 or 3 sets, so 2.5 separates 2:0 from 2:1.
    list.add("setTotal", "game", match.target === 2 ? 2.5 : 3.5);
    for (const base of [-1.5, 1.5]) list.add("setHandicap", "game", base);
    list.addLines("total", period);
    list.addLines("handicap", period);
  }
  list.add("setScore", "game", match.target);
  list.add("winner", period);
}
