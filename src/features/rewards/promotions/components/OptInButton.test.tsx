/*
 * Taps the button twice in a row, with the answer and the new list arriving in between, and checks
 * that only the first tap sends an order. It does so for joining and then for leaving.
 */
import { act, fireEvent, screen } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { setCurrentUserId } from "@/core/session/currentUserId";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePlayer } from "~tests/FakePlayer";
import { renderWith } from "~tests/renderWith";
import { PromotionsController } from "../PromotionsController";
import { OptInButton } from "./OptInButton";

test("two quick taps order once, however soon the button changes", () => {
  setCurrentUserId("7");
  const backend = new FakeBackend();
  const player = new FakePlayer();
  const promotions = new PromotionsController(backend, player);
  promotions.start();
  const list = (...codes: readonly string[]) => {
    const { rid = "" } = backend.sent.findLast(({ rid }) => rid?.includes("OPT_INS")) ?? {};
    backend.answer(rid, { details: codes.map((Code) => ({ Code })) });
  };
  // The list has to be loaded first: as long as it's unknown, isWaiting is true for every code.
  act(() => {
    player.load();
    list();
  });
  renderWith([promotions], <OptInButton code="A" />);
  const tap = () => fireEvent.click(screen.getByRole("button"));
  backend.takeSent();
  const ordered = ["OPT_IN", "OPT_OUT"].map((order) => {
    tap();
    act(() => {
      backend.answer(order);
      list(...(order === "OPT_IN" ? ["A"] : []));
    });
    // By now the button offers the opposite. Without its pause, this tap would undo the first.
    tap();
    // Lets the pause of 1000 ms run out, so that the next round's first tap counts.
    act(() => vi.advanceTimersByTime(1000));
    return backend.takeSent().map(({ command }) => command);
  });
  expect(ordered).toEqual([
    ["client_opt_in", "get_player_opt_ins"],
    ["client_opt_out", "get_player_opt_ins"],
  ]);
  promotions.dispose();
});
