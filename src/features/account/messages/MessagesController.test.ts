/*
 * Runs the inbox controller against a fake backend and a fake player. The tests answer requests by
 * their `rid`, then check the listed IDs, the unread count, the requests sent and the alerts. They
 * cover filtering, malformed values, refused deletions and lost connections, and a table at the
 * end checks the preview text.
 */
import { expect, test, vi } from "vitest";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { filterPeriodOptions } from "@/core/time/filterPeriodOptions";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePlayer } from "~tests/FakePlayer";
import { takeErrors } from "~tests/reportedErrors";
import { MessagesController } from "./MessagesController";
import { previewOf } from "./UserMessage";

/**
 * Without `checked`, a message counts as unread.
 */
const listOf = (...messages: { readonly id: number; readonly checked?: number }[]) => ({
  details: { messages },
});

/**
 * `start` comes before `load`, so that the inbox already follows the player when the profile
 * arrives. `ids` is a function because the list changes during a test.
 */
function openInbox() {
  const backend = new FakeBackend();
  const player = new FakePlayer();
  const inbox = new MessagesController(backend, player);
  inbox.start();
  player.load();
  return { backend, player, inbox, ids: () => inbox.messages.map(({ id }) => id) };
}

test("a filter holds through reading and deleting, and hides no message from the count", () => {
  // Stops the clock at a whole second, so that the dates expected below match the controller's
  // exactly.
  vi.setSystemTime("2026-03-14T12:00:00Z");
  const { backend, inbox, ids } = openInbox();
  const now = Date.now() / 1000;
  backend.answer("GET_MESSAGES", listOf({ id: 1 }, { id: 2, checked: 0 }, { id: 3, checked: 1 }));
  expect([ids(), inbox.unreadCount]).toEqual([[1, 2, 3], 2]);

  // Discards the earlier requests, so that the next check sees only the filter's own.
  backend.takeSent();
  inbox.applyFilter({ period: filterPeriodOptions[0] });
  expect(backend.takeSent().map(({ params }) => params)).toEqual([
    { where: { type: 0, from_date: now - 86_400, to_date: now + 86_400 } },
  ]);
  backend.answer("GET_MESSAGES", listOf({ id: 1 }));
  // The count still includes message 2, which the filter hides.
  expect([ids(), inbox.unreadCount]).toEqual([[1], 2]);

  inbox.markRead(1);
  backend.answer("READ_MESSAGE");
  // The first request is the order to read; the other two reload the lists.
  const asked = backend.takeSent().slice(1);
  // One key is `type` alone, the full list; three are `type` and both dates, the filtered one. The
  // answers below follow this order.
  expect(asked.map(({ params }) => Object.keys(params?.where ?? {}).length)).toEqual([1, 3]);
  const answers = [listOf({ id: 1, checked: 1 }, { id: 2 }), listOf({ id: 1, checked: 1 })];
  for (const [index, { rid = "" }] of asked.entries()) backend.answer(rid, answers[index]);
  expect([ids(), inbox.unreadCount]).toEqual([[1], 1]);

  inbox.applyFilter(undefined);
  expect(ids()).toEqual([1, 2]);
  inbox.dispose();
});

test("a malformed value hides no message", () => {
  const { backend, inbox, ids } = openInbox();
  const odd = { thread_id: "", is_deletable: "", date: "soon" };
  backend.answer("GET_MESSAGES", { details: { messages: [{ id: 1, ...odd }] } });
  // Three malformed values give three reports, yet the message is listed.
  expect([ids(), takeErrors().length]).toEqual([[1], 3]);
  inbox.dispose();
});

test("a message that can't be deleted stays, and the player hears why", () => {
  const { backend, player, inbox, ids } = openInbox();
  backend.answer("GET_MESSAGES", listOf({ id: 1 }));
  backend.takeSent();
  inbox.deleteMessage(1);
  backend.refuse("DELETE_MESSAGE", "1", "It must stay.");
  expect(alertQueue.alerts.map(({ subtitle }) => subtitle)).toEqual(["It must stay."]);
  // The single request is the deletion itself: a refusal doesn't reload the list.
  expect([ids(), backend.takeSent().length]).toEqual([[1], 1]);
  player.forget();
  expect([ids(), inbox.unreadCount]).toEqual([[], 0]);
  inbox.dispose();
});

test("on a bad connection, a message is read or deleted for good, and only for the player who did it", () => {
  const { backend, player, inbox, ids } = openInbox();
  // Keeps only commands about a single message, leaving out list reloads.
  const orders = () =>
    backend.takeSent().flatMap(({ command, params }) => (params?.message_id ? [command] : []));
  backend.answer("GET_MESSAGES", listOf({ id: 1 }, { id: 2 }));
  inbox.markRead(1);
  inbox.deleteMessage(2);
  // Sends nothing, as the first deletion is still unanswered.
  inbox.deleteMessage(2);
  expect(orders()).toEqual(["read_user_message", "delete_user_message"]);
  backend.answer("DELETE_MESSAGE");
  expect(ids()).toEqual([1]);
  backend.reconnect();
  expect(orders()).toEqual(["read_user_message"]);

  inbox.deleteMessage(1);
  backend.takeSent();
  player.forget();
  backend.reconnect();
  // Logging out cancelled both orders, so neither is sent again or reported to the next player.
  expect([orders(), alertQueue.alerts]).toEqual([[], []]);
  inbox.dispose();
});

// In turn: entities are decoded, a blank paragraph yields to the span, text in neither tag gives
// nothing, an unclosed paragraph runs to the end, and a new one ends it.
test.each([
  ["<p>Win &amp; go</p><p>More</p>", "Win & go"],
  ["<p> </p><span class='a'>Hello</span>", "Hello"],
  ["<pre>No paragraph</pre>", ""],
  ["<p>Half a", "Half a"],
  ["<p>One<p class='a'>Two</p>", "One"],
])("%s begins with %j", (body, preview) => {
  expect(previewOf(body)).toBe(preview);
});
