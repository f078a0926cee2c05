/*
 * Checks, through a fake backend and a fake player, which lists the controller sends and which it
 * shows after toggles, refusals, reloads and logouts. Each test starts with the first load of the
 * list already requested, so it begins by answering or refusing that request. The watch is stopped
 * before the controller is disposed.
 */
import { afterEach, beforeEach, expect, test } from "vitest";
import { alertQueue } from "@/core/feedback/AlertQueue";
import type { Disposer } from "@/core/state/Disposer";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePlayer } from "~tests/FakePlayer";
import { ConfirmationTypesController } from "./ConfirmationTypesController";

let backend: FakeBackend;
let player: FakePlayer;
let types: ConfirmationTypesController;
let dispose: Disposer;

const answer = (...ids: readonly number[]) =>
  backend.answer("GET_CLIENT_CONFIRMATION_TYPES", { details: { ConfirmationTypes: ids } });
/**
 * Drops what was sent earlier, so the result has one entry per request that this save sends: []
 * means none, [[]] an empty list.
 */
const save = () => {
  backend.takeSent();
  types.save();
  return backend.takeSent().map(({ params }) => params?.confirmation_types);
};

beforeEach(() => {
  backend = new FakeBackend();
  player = new FakePlayer();
  types = new ConfirmationTypesController(backend, player);
  types.start();
  player.load();
  dispose = types.watch();
});

afterEach(() => {
  dispose();
  types.dispose();
});

test("what the app doesn't know is saved along, and a refused save can be tried again", () => {
  answer(2, 99);
  expect(save()).toEqual([]);
  types.toggle(13);
  types.toggle(2);
  expect(save()).toEqual([[99, 13]]);
  // Ignored, since edits are blocked while the save runs: the retry below still sends [99, 13].
  types.toggle(3);
  backend.refuse("SAVE_CLIENT_CONFIRMATION_TYPES");
  expect(alertQueue.alerts).toHaveLength(1);
  expect(save()).toEqual([[99, 13]]);
  types.savedTypes.load();
  backend.answer("SAVE_CLIENT_CONFIRMATION_TYPES");
  answer(2, 99);
  expect([types.hasChanges, types.editedTypes]).toEqual([false, [99, 13]]);
  types.clearEdited();
  expect(save()).toEqual([[]]);
});

test("nothing is saved over what never came, or as the next player's choice", () => {
  backend.refuse("GET_CLIENT_CONFIRMATION_TYPES");
  types.toggle(13);
  types.clearEdited();
  expect(save()).toEqual([]);

  types.savedTypes.load();
  answer(13);
  types.toggle(2);
  player.forget();
  expect([types.editedTypes, save()]).toEqual([[], []]);
  player.load();
  answer(3);
  expect([types.editedTypes, types.hasChanges]).toEqual([[3], false]);
});
