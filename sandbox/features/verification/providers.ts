/*
 * Hands out URLs of identity checks and serves the pages behind them. A command records a check
 * for the connected player in one shared list and returns a link to it; the routes look the check
 * up by its number. The chosen link then changes the player's profile, at once or later by the
 * world's clock, and leads back to the app if the command was given an address. The restrictions
 * command reads the same profile, so a passed check shows there as well.
 */
import type { Json, JsonObject } from "../../../src/core/backend/protocol";
import type { Player } from "../../Player";
import { codes, Refusal } from "../../Refusal";
import type { World } from "../../World";
import { webPage } from "../../webPage";
import { playerOf } from "../players";

/** A check of one player, with the URLs to open afterwards. */
interface Check {
  readonly player: Player;
  /**
   * Left out when the app gave no address to return to; the last page then has no link.
   */
  readonly passed?: string;
  readonly refused?: string;
}

const states = { refused: 3, atProvider: 7, answered: 8, passed: 10 } as const;

const [answerComes, resultComes] = [3000, 8000];

/** Identity checks by third parties. On their pages, the tester chooses the result. */
export function providers(world: World) {
  const checks: Check[] = [];

  // `push` returns the new length, so numbers start at 1: the first check is /checks/1 and lies at
  // index 0.
  const open = (check: Check) => `http://${world.host}/checks/${checks.push(check)}`;

  /** Validates a URL from the app and escapes it for use in a link. */
  function readAddress(raw: Json | undefined): string {
    if (typeof raw !== "string" || !URL.canParse(raw)) throw new Refusal(codes.badRequest);
    return new URL(raw).href;
  }

  world.command("get_kycaid_form_url", (params, connection) => {
    const { redirect_url, request_type, verification_type } = params;
    // `Number` accepts "1" as well as 1. A missing request_type becomes NaN, which isn't in the
    // list, and is refused.
    if (verification_type !== 2 || ![0, 1, 2].includes(Number(request_type))) {
      throw new Refusal(codes.badRequest);
    }
    const end = readAddress(redirect_url);
    return { details: { Url: open({ player: playerOf(connection), passed: end, refused: end }) } };
  });

  world.command("get_kyc_id_now_url", (params, connection) => {
    const passed = readAddress(params.success_redirect_url);
    const refused = readAddress(params.error_redirect_url);
    return { details: { url: open({ player: playerOf(connection), passed, refused }) } };
  });

  world.command("get_legitimuz_verification_urls", (_params, connection) => ({
    details: { Url: open({ player: playerOf(connection) }) },
  }));

  world.command("get_client_restrictions", (_params, connection) => {
    const { is_verified: isVerified } = playerOf(connection).profile.fields;
    // A strict comparison, so a profile without the field counts as not verified.
    const may = isVerified === true;
    return { details: { CanLogin: true, CanDud: true, CanDeposit: may, CanWithdraw: may } };
  });

  // Undoes the offset of `open`. Without a number, "" becomes 0 and index -1, which finds nothing
  // and ends in the 404, as does text that isn't a number.
  const find = (number = "") => {
    const check = checks[Number(number) - 1];
    if (!check) throw new Refusal(404, { message: "No such check" });
    return check;
  };

  world.route("GET", "/checks/:number", ({ segments: { number } }) => {
    find(number);
    return webPage(
      "Who are you?",
      `<p>Have your identity card ready.</p>
<p><a href="/checks/${number}/passed">It's me</a></p>
<p><a href="/checks/${number}/refused">It isn't me</a></p>
<p><a href="/checks/${number}/silent">I say nothing</a></p>`,
    );
  });

  world.route("GET", "/checks/:number/:end", ({ segments: { number, end } }) => {
    const check = find(number);
    // "silent" and any unknown ending stop here, before the profile is touched, so the check stays
    // undecided.
    if (end !== "passed" && end !== "refused") {
      return webPage("Please wait", "<p>We're looking for somebody who has time for you.</p>");
    }
    // Returns a function instead of changing the player directly, so that the same helper serves
    // for immediate calls and for the clock.
    const report = (fields: JsonObject) => () => check.player.change(fields);
    if (end === "passed") {
      report({ active_step_state: states.atProvider })();
      world.clock.after(answerComes, report({ active_step_state: states.answered }));
      const proved = { active_step_state: states.passed, is_verified: true };
      // Scheduled in the same request as the step before, not after it, so the result's delay must
      // stay the longer one: 8000 against 3000.
      world.clock.after(resultComes, report(proved));
    } else report({ active_step_state: states.refused })();
    const wayBack = check[end];
    const title = end === "passed" ? "Thank you" : "We couldn't recognise you";
    const link = wayBack ? `<a href="${wayBack}">Back to the app</a>` : "You can close this page.";
    return webPage(title, `<p>${link}</p>`);
  });
}
