/*
 * Keeps an inbox for each player, with commands to list, read and delete its messages and a route
 * that writes a new one. `inboxOf` makes an inbox on first use, from texts that depend on the
 * player, and returns the stored list from then on. Reading and deleting both go through `change`,
 * which stores a new list instead of editing the old one. Dates are in seconds and come from the
 * world's clock, except for the registration date.
 */
import type { Json } from "../../../src/core/backend/protocol";
import type { Player } from "../../Player";
import { isJsonObject } from "../../query/conditions";
import { codes, Refusal } from "../../Refusal";
import type { World } from "../../World";
import { playerOf } from "../players";

type Message = {
  readonly id: number;
  readonly subject?: string;
  readonly body?: string;
  readonly date: number;
  /**
   * 0 while the message is unread, 1 once `read_user_message` has marked it.
   */
  readonly checked: number;
  /**
   * A message without this field can't be deleted: `delete_user_message` treats it like false.
   */
  readonly is_deletable?: boolean;
};

const hour = 3600;

const welcome = {
  subject: "Welcome to Rivolo",
  body: "<p>Good to have you here. This is where you find what we write to you.</p>",
};

/**
 * The inbox of players with a history. Verified players also get a message on a withdrawal, and one on
 * their proof of address.
 */
function usual(now: number, { fields }: Player["profile"]): readonly Omit<Message, "id">[] {
  const payout = {
    subject: "Your withdrawal is on its way",
    body: "<p>The money has left us. Your bank needs up to two days until you see it.</p>",
    date: now - hour,
    checked: 0,
    is_deletable: true,
  };
  const terms = {
    subject: "A change to our terms from April on",
    body: `<p></p><span>We explain in plain words what changes for you, and what stays as it is.</span>
<ul><li>A withdrawal reaches your bank within two days; it was three.</li>
<li>Bets on a game that is moved by more than a day are paid back.</li></ul>
<p>You need to do nothing. If you don't agree, you can close your account at any time.</p>`,
    date: now - 8 * hour,
    checked: 0,
  };
  const proof = {
    subject: "Your address is confirmed",
    body: "<p>Thank you for the letter. All your documents are accepted now.</p>",
    date: now - 30 * hour,
    checked: 1,
    is_deletable: true,
  };
  // The added Z makes the date count as UTC. A missing or unreadable date gives NaN, which is
  // falsy, so the message is then dated 1700 hours back, about 70 days.
  const joined = Date.parse(`${fields.reg_date}Z`) / 1000 || now - 1700 * hour;
  const first = { ...welcome, date: joined, checked: 1 };
  return fields.is_verified === true ? [payout, terms, proof, first] : [terms, first];
}

/**
 * A long inbox for tests of the list, including messages without subject or text, or with broken HTML.
 * To give it to a player: `player.settings.change({ has_many_messages: true })`.
 */
const manyMessages = (now: number): readonly Omit<Message, "id">[] =>
  Array.from({ length: 1000 }, (_, index) => ({
    subject: index % 97 === 5 ? undefined : `Your bets of week ${1000 - index}`,
    body: ["<p>Seven bets, two of them won.</p>", "<p>Half a", undefined][index % 50] ?? "<p>—</p>",
    date: now - index * 7 * hour,
    checked: index < 12 ? 0 : 1,
    is_deletable: index % 2 === 0,
  }));

function writeFirst({ hasPast, profile, settings }: Player, now: number) {
  // Comes first, so that the setting works for new accounts as well as for players with a history.
  if (settings.value.has_many_messages === true) return manyMessages(now);
  if (!hasPast) return [{ ...welcome, date: now, checked: 0 }];
  return usual(now, profile);
}

/** Messages between the operator and players. */
export function messages(world: World) {
  const inboxes = new WeakMap<Player, readonly Message[]>();
  // One counter serves all inboxes, so an id is unique in this world and not just for one player.
  // The first message made gets 501.
  let lastId = 500;
  const add = (texts: readonly Omit<Message, "id">[]) =>
    texts.map((message) => {
      lastId += 1;
      return { ...message, id: lastId };
    });

  const inboxOf = (player: Player): readonly Message[] => {
    const known = inboxes.get(player);
    if (known) return known;
    // The texts are chosen only once. A change to `has_many_messages`, the registration date or
    // the verification has no effect on an inbox that already exists.
    const first = add(writeFirst(player, world.clock.seconds));
    inboxes.set(player, first);
    return first;
  };

  /** Replaces one message by what `next` returns; an empty list deletes it. */
  const change = (player: Player, id: Json | undefined, next: (message: Message) => Message[]) => {
    const inbox = inboxOf(player);
    // Without this check, an unknown id would leave the list as it is and still report success.
    // The comparison is strict: the text "501" doesn't find the message 501.
    if (!inbox.some((message) => message.id === id)) throw new Refusal(codes.badRequest);
    inboxes.set(
      player,
      inbox.flatMap((message) => (message.id === id ? next(message) : [message])),
    );
    return { result: 0 };
  };

  world.command("user_messages", ({ where }, connection) => {
    const { from_date: from = 0, to_date: to = Number.POSITIVE_INFINITY } = isJsonObject(where)
      ? where
      : {};
    // Both ends of the period are included. A missing bound leaves that side open, and without a
    // `where` object the whole inbox is returned.
    const found = inboxOf(playerOf(connection)).filter(
      ({ date }) => date >= Number(from) && date <= Number(to),
    );
    return { details: { messages: found } };
  });

  world.command("read_user_message", ({ message_id: id }, connection) =>
    change(playerOf(connection), id, (message) => [{ ...message, checked: 1 }]),
  );

  world.command("delete_user_message", ({ message_id: id }, connection) =>
    change(playerOf(connection), id, (message) => {
      // Thrown while `change` is still building the new list, so the stored inbox stays as it was.
      if (!message.is_deletable) throw new Refusal(codes.badRequest);
      return [];
    }),
  );

  // Writes to a player: POST { "subject": "Hello", "body": "<p>…</p>" }.
  world.route("POST", "/sandbox/players/:username/messages", ({ segments, body }) => {
    const player = world.players.get(segments.username ?? "");
    if (!player || !isJsonObject(body)) throw new Refusal(404, { message: "No such player" });
    // Texts missing from the body become empty strings. The message starts unread, and the player
    // may delete it.
    const written = add([
      {
        subject: String(body.subject ?? ""),
        body: String(body.body ?? ""),
        date: world.clock.seconds,
        checked: 0,
        is_deletable: true,
      },
    ]);
    inboxes.set(player, [...written, ...inboxOf(player)]);
    return { id: lastId };
  });
}
