import { expect, test } from "vitest";
import { ChildSessionController } from "@/features/auth/wallets/ChildSessionController";
import { IncognitoController } from "@/page_frame/IncognitoController";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePlayer } from "~tests/FakePlayer";
import { renderWith } from "~tests/renderWith";
import { sessionOf } from "~tests/sessionOf";
import { MultiWalletPage } from "./MultiWalletPage";

test("accounts that got lost on the way are asked for again", () => {
  const player = new FakePlayer();
  player.load({ currency: "KZQ" });
  const session = sessionOf(player);
  const accounts = new ChildSessionController(new FakeBackend(), session);
  renderWith(
    [session, accounts, new IncognitoController()],
    <MultiWalletPage name="MultiWalletPage" arguments={undefined} close={() => {}} />,
  );
  expect(player.reloads).toBe(1);
});
