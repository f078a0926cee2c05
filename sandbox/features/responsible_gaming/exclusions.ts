import type { JsonObject } from "../../../src/core/backend/protocol";
import type { Player } from "../../Player";
import { codes, Refusal } from "../../Refusal";
import type { World } from "../../World";
import { refuse } from "../betslip/refuse";
import { playerOf } from "../players";
import type { Calendar } from "./Calendar";
import { isOpenAt, readSchedules } from "./schedule";

const [accountClosure, bettingBlock, weeklySchedule] = [5, 6, 8];

/** The `reason` sent by the button for an immediate break, which needs no password. */
const atOnce = "11";

const minute = 60;
const day = 24 * 60 * minute;

/** A person's exclusions, for all of their accounts. Times in seconds since the epoch. */
interface Exclusion {
  /** No login before this time. */
  until: number;
  /** No bets before this time. */
  noBetsUntil: number;
  schedules: readonly JsonObject[];
}

/** Self-exclusion: for a while, for good, only from betting, or at certain hours. */
export class Exclusions {
  private readonly all = new Map<string, Exclusion>();

  constructor(
    private readonly world: World,
    private readonly calendar: Calendar,
  ) {}

  of(player: Player): Exclusion {
    const { owner_id: owner, id } = player.profile.fields;
    const key = String(owner ?? id);
    const found = this.all.get(key) ?? { until: 0, noBetsUntil: 0, schedules: [] };
    this.all.set(key, found);
    return found;
  }

  isExcluded(player: Player): boolean {
    const { until, schedules } = this.of(player);
    return until > this.calendar.seconds || !isOpenAt(schedules, this.calendar.seconds);
  }

  isBlocked(player: Player): boolean {
    return this.of(player).noBetsUntil > this.calendar.seconds;
  }

  /** Logs the player out everywhere. The reason is pushed first. */
  readonly sendOut = (player: Player) => {
    player.change({ logout: true });
    for (const connection of [...this.world.connections]) {
      if (connection.player !== player) continue;
      connection.push();
      this.world.commands.get("logout")?.({}, connection);
    }
    player.change({ logout: undefined });
  };
}

export function exclusions(world: World, calendar: Calendar, all: Exclusions) {
  world.command("set_client_self_exclusion", (params, connection) => {
    const player = playerOf(connection);
    const { exc_type: type, schedules } = params;
    checkProof(world, player, params);
    const exclusion = all.of(player);
    if (type === weeklySchedule) {
      exclusion.schedules = readSchedules(schedules);
    } else if (type === bettingBlock && params.minutes !== undefined) {
      exclusion.noBetsUntil = Math.max(exclusion.noBetsUntil, endOf(params, calendar.seconds));
    } else {
      exclusion.until = Math.max(exclusion.until, endOf(params, calendar.seconds));
    }
    if (all.isExcluded(player)) all.sendOut(player);
    return { details: {} };
  });

  world.command("get_client_self_exclusion_schedules", (_params, connection) => ({
    details: { Schedules: all.of(playerOf(connection)).schedules },
  }));

  world.clock.every(minute * 1000, () => {
    const players = new Set([...world.connections].flatMap(({ player }) => player ?? []));
    for (const player of players) if (all.isExcluded(player)) all.sendOut(player);
  });
}

/** Checks the password, which some sites require, or the code from an SMS, which is always "123456". */
function checkProof(world: World, player: Player, { exc_type: type, ...params }: JsonObject) {
  const { require_password_for_self_exclusion: isRequired } = world.settings.partner.value;
  const { confirmation_code: code, password, reason } = params;
  if (code !== undefined) {
    if (code !== "123456") throw new Refusal(codes.invalidCredentials, { status: 2474 });
    return;
  }
  const isExempt = type === accountClosure || reason === atOnce;
  const isNeeded = type === weeklySchedule || (isRequired === true && !isExempt);
  if (isNeeded && password !== player.password) {
    throw new Refusal(codes.invalidCredentials, { status: 1002 });
  }
}

/**
 * Requests with a code give the same length in days, months and years, so the longest counts instead of
 * the sum.
 */
function endOf({ exc_type: type, minutes, days, years }: JsonObject, now: number): number {
  if (!(Number(type) > 0)) throw refuse("InvalidSelfExclusionType");
  if (type === accountClosure) return Number.POSITIVE_INFINITY;
  const length = Math.max(
    Number(minutes ?? 0) * minute,
    Number(days ?? 0) * day,
    Number(years ?? 0) * 365 * day,
  );
  if (!(length > 0)) throw refuse("ClientExcludedNotAllowedRange");
  return now + length;
}
