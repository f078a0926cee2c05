import { expect, test, vi } from "vitest";
import type { CorvexSocket } from "@/core/backend/CorvexSocket";
import type { SiteConfigLoader } from "@/core/config/SiteConfigLoader";
import { parseSiteConfig, setSiteConfigJson, siteConfig } from "@/core/config/siteConfig";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { findBackend } from "./findBackend";

class Socket extends ChangeNotifier {
  session?: object;
  resetSession = vi.fn();

  /** Notifies as after a connection attempt, or after the end of a session. */
  setSession(session?: object) {
    this.session = session;
    this.notify();
  }
}

const site = (url: string, id: number) => ({ corvex: { url: { android: url } }, partner: { id } });

test("after the first session, newer settings are for the next start, unless the backend has moved", async () => {
  setSiteConfigJson(site("wss://old", 1));
  const socket = new Socket();
  let newest = site("wss://old", 2);
  const applyNewest: SiteConfigLoader["applyNewest"] = vi.fn(async (isWanted = () => true) => {
    if (!isWanted(parseSiteConfig(newest))) return false;
    setSiteConfigJson(newest);
    return true;
  });
  const onSettingsChange = vi.fn();
  findBackend(
    socket as unknown as CorvexSocket,
    { isNewest: false, applyNewest },
    onSettingsChange,
  );
  await vi.advanceTimersByTimeAsync(0);
  // The settings came before the session, but name the same backend: the connection attempt goes on.
  expect([siteConfig().partner.id, socket.resetSession.mock.calls.length]).toEqual([2, 0]);

  socket.setSession({});
  newest = site("wss://old", 3);
  const breakFor = async (attempts: number) => {
    for (let i = 0; i <= attempts; i += 1) {
      socket.setSession();
      await vi.advanceTimersByTimeAsync(3000);
    }
  };
  const requests = vi.mocked(applyNewest).mock.calls;
  await breakFor(0);
  socket.setSession({});
  expect(requests).toHaveLength(1);
  await breakFor(20);
  // Twenty failed connections have caused only five more requests, since the backoff grows.
  expect([siteConfig().partner.id, requests.length]).toEqual([2, 6]);
  newest = site("wss://new", 4);
  await breakFor(20);
  expect([siteConfig().partner.id, socket.resetSession.mock.calls.length]).toEqual([4, 1]);
  expect(onSettingsChange).toHaveBeenCalledTimes(2);
});
