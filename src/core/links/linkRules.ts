/*
 * Holds the ordered table that decides where a link leads once no route has taken it. Each rule
 * pairs a test on the parsed link with a target name or a function, and `handleAppLink` follows
 * the first rule whose test passes. Small factories build the tests from words, query values and
 * account pages. Many tests look for parts of words, so the narrower rule must stand above the
 * wider one: "/tv-games/tournaments" before "tv-games", that before "games", and "/sports" before
 * "/sport".
 */
import { linkValues } from "@/core/brand/linkValues";
import { walletValues } from "@/core/brand/walletValues";
import { openCasinoLink, openSlotsLink } from "./casinoLinks";
import { handlePaymentReturnLink } from "./handlePaymentReturnLink";
import { handlePushAction } from "./handlePushAction";
import type { LinkTargetName } from "./linkTargets";
import { openLiveCasinoLink, openLiveDealerLink } from "./liveCasinoLinks";
import { returnFromEid } from "./nationalEid";
import { openAppSectionLink } from "./openAppSectionLink";
import { openBeloteLink } from "./openBeloteLink";
import { openGamesLink } from "./openGamesLink";
import { openHelpContentLink } from "./openHelpContentLink";
import { openTournamentsLink } from "./openTournamentsLink";
import { openPromotionFromLink, openPromotionsLink } from "./promotionLinks";
import type { AppLink } from "./readAppLink";
import { openAchievementDetailsLink, openBonusesLink } from "./rewardLinks";
import {
  handleEsportLink,
  handleSportLink,
  openSelectedEventLink,
  openSportLinkQuery,
} from "./sportLinks";

/**
 * The position of a rule in the table is part of its meaning. A new rule takes links away from the
 * rules below it, and gets none that a rule above it already matches.
 */
interface LinkRule {
  /**
   * Runs for links that are meant for later rules as well, so it must only look at the link and
   * change nothing.
   */
  readonly isMeant: (link: AppLink) => boolean;
  /**
   * A name goes through `openLinkTarget`, which has guests log in where the target asks for it. A
   * function is called directly with the link, so it must see to a login itself.
   */
  readonly leadsTo: LinkTargetName | ((link: AppLink) => void);
}

type Test = LinkRule["isMeant"];

/**
 * Keeps a rule on one line, test first. Case counts in `has`: a text with "openGames" passes by
 * the rule for "games" and can still reach its own rule further down.
 */
const rule = (isMeant: Test, leadsTo: LinkRule["leadsTo"]): LinkRule => ({ isMeant, leadsTo });

/** Tests whether a link contains one of these words. */
const has =
  (...words: readonly string[]): Test =>
  ({ text }) =>
    words.some((word) => text.includes(word));

/** Like `has`, but ignores case. */
const mentions =
  (...words: readonly string[]): Test =>
  ({ text }) =>
    words.some((word) => text.toLowerCase().includes(word));

/**
 * Compares the whole value: `asks("auth", "3", "4")` matches "?auth=4", but not "?auth=34". A
 * missing parameter counts as an empty string, which matches none of the listed values.
 */
const asks =
  (name: string, ...values: readonly string[]): Test =>
  ({ query }) =>
    values.includes(query.get(name) ?? "");

/**
 * Matches links to a page of the player's account. The site opens it as an overlay, and names it in the
 * query.
 */
const account =
  (part: string, page: string): Test =>
  ({ query }) =>
    query.get("profile") === "open" && query.get("account") === part && query.get("page") === page;

/**
 * The tests may match in any order and place, so "wheel-to-win" passes for "win" and "wheel". A
 * test can also ignore the link: `() => walletValues.hasTransfers` is read when a link comes, not
 * when the table is built.
 */
const all =
  (...tests: readonly Test[]): Test =>
  (link) =>
    tests.every((test) => test(link));

/**
 * Rules for links from the site and from messages that match no route. The first match counts, since
 * many links contain the words of several rules.
 */
export const linkRules: readonly LinkRule[] = [
  rule(has("appSection"), openAppSectionLink),
  rule(has("mitid"), ({ address }) => returnFromEid(address)),
  rule(has("app_wallet"), handlePaymentReturnLink),
  // Only brings the app to the front.
  rule(has("open_app"), () => {}),
  rule(has("helpPageContent", "/help/"), openHelpContentLink),
  rule(has("messagesSection"), "messages"),
  rule(mentions("trebuchet"), "trebuchet"),
  rule(has("bonusesSection"), () => openBonusesLink()),
  rule(has("achievementsSection"), "achievements"),
  rule(has("achievementDetails"), openAchievementDetailsLink),
  rule(has("selectedEvent"), openSelectedEventLink),
  rule(has("promos"), openPromotionsLink),
  rule(has("/tv-games/tournaments"), openTournamentsLink),
  rule(has("tv-games"), openGamesLink),
  rule(has("/promotions/games", "/promotions/all/"), openPromotionFromLink),
  rule(has("livedealer", "games", "game/"), openLiveDealerLink),
  rule(has("poker", "cash-fest"), "poker"),
  rule(has("tournaments"), openTournamentsLink),
  rule(has("esports"), handleEsportLink),
  rule(has("/sports", "/pre-match"), handleSportLink),
  rule(mentions("account=bonuses"), ({ query }) => openBonusesLink(query.get("page") ?? "")),
  rule(mentions("=deposit", "switchwallet"), "deposit"),
  rule(account("rewards", "rewards"), "rewards"),
  rule(has("/promotions"), openPromotionFromLink),
  rule(has("/sport"), openSportLinkQuery),
  rule(has("casino/slots"), openSlotsLink),
  rule(has("wonder-wheel-world-cup", "wonder_wheel_world_cup"), "wheelCup"),
  rule(has("wonder-wheel-kestrom", "wonder_wheel_kestrom"), "wheelKestrom"),
  rule(all(has("win"), has("wheel")), "winWheel"),
  rule(all(has("wonder"), has("wheel")), "wheel"),
  rule(has("drolun"), "drolun"),
  rule(has("fendaris"), "fendaris"),
  rule(has("pavlet."), "pavlet"),
  rule(has("belote"), openBeloteLink),
  rule(has("live-casino", "casino/live"), openLiveCasinoLink),
  rule(has("casino"), openCasinoLink),
  rule(({ query }) => query.has("action"), handlePushAction),
  rule(mentions("=verify-account"), "documents"),
  rule(
    ({ host, path }) => linkValues.hasAchievementsSite && host + path === "achievement",
    "achievementsSite",
  ),
  rule(has("to-kestrom"), "cryptoKestrom"),
  rule(has("boosted-odds"), "boostedOdds"),
  rule(has("multiple-of-the-day"), "multiplesOfTheDay"),
  rule(has("openGames"), openGamesLink),
  rule(has("pinnacle"), "pinnacle"),
  rule(asks("auth", "1"), "registration"),
  rule(asks("auth", "2"), "login"),
  rule(asks("auth", "3", "4"), "forgotPassword"),
  rule(account("profile", "self-exclusion"), "selfExclusion"),
  rule(account("profile", "details"), "profile"),
  rule(account("profile", "timeout-limits"), "timeOut"),
  rule(account("balance", "withdraw"), "withdrawal"),
  rule(account("balance", "wallets"), "wallets"),
  rule(
    all(() => walletValues.hasTransfers, account("balance", "transfer")),
    "transfer",
  ),
  rule(account("history", "open-bets"), "myBets"),
];
