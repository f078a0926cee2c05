import type { JsonObject } from "../../../src/core/backend/protocol";
import { isJsonObject } from "../../query/conditions";
import type { World } from "../../World";
import { listOf } from "../betslip/listOf";
import { refuse } from "../betslip/refuse";
import { playerOf } from "../players";
import { findByEmail } from "./findByEmail";

const open = 0;

/** Players can give an open bet to another one, who then gets the winnings. */
export function gifts(world: World) {
  world.command("send_gift_dud", ({ dud_id: id, email }, connection) => {
    const giver = playerOf(connection);
    const bet = giver.bets.get(Number(id));
    if (bet?.outcome !== open) throw refuse("DudNotFoundError");
    if (bet.is_gift) throw refuse("DudGiftAlreadyUsed");
    const receiver = findByEmail(world, email);
    if (!receiver || receiver === giver) throw refuse("ClientNotFound");
    giver.bets.set(bet.id, { ...bet, is_gift: true, gift_receiver_email: email, cash_out: null });
    return { result: 0 };
  });

  world.command("get_gifted_bets", ({ from_date: from }, connection) => {
    const { email } = playerOf(connection).profile.fields;
    const found = [...world.players.values()].flatMap(({ bets, username }) =>
      [...bets.values()]
        .filter((bet) => bet.gift_receiver_email === email)
        .filter((bet) => Number(bet.date_time) >= Number(from ?? 0))
        .map((bet) => describeGift(bet, username)),
    );
    return { details: found };
  });
}

/** Gifts have the fields of the bet history under other names. */
const describeGift = (bet: JsonObject, giver: string): JsonObject => ({
  ...rename(bet),
  ClientLogin: giver,
  Events: listOf(bet.events).filter(isJsonObject).map(rename),
});

/** Renames all fields from the style of "date_time" to that of "DateTime". */
const rename = (raw: JsonObject): JsonObject =>
  Object.fromEntries(
    Object.entries(raw).map(([key, value]) => [
      key.replace(/(?:^|_)([a-z])/g, (_, letter: string) => letter.toUpperCase()),
      value,
    ]),
  );
