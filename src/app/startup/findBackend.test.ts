import { expect, test, vi } from "vitest";
import type { CorvexSocket } from "@/core/backend/CorvexSocket";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { findBackend } from "./findBackend";

class Socket extends ChangeNotifier {
  session?: object;
  init = async () => undefined;

  setSession(session?: object) {
    this.session = session;
    this.notify();
  }
}

test("after the first session the site's news are for the next start, even if that session breaks soon", async () => {
  const socket = new Socket();
  let isWanted: (() => boolean) | undefined;
  const applyNewest = vi.fn(async (ask?: () => boolean) => {
    isWanted = ask;
    await new Promise((resolve) => setTimeout(resolve, 9000));
    return false;
  });
  const found = findBackend(socket as unknown as CorvexSocket, { isBuiltIn: true, applyNewest });
  await vi.advanceTimersByTimeAsync(5000);
  expect(isWanted?.()).toBe(true);
  socket.setSession({});
  expect(await found).toBe(true);
  socket.setSession();
  expect(isWanted?.()).toBe(false);
  await vi.advanceTimersByTimeAsync(20_000);
  expect(applyNewest).toHaveBeenCalledTimes(1);
});
