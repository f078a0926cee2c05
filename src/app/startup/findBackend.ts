import type { CorvexSocket } from "@/core/backend/CorvexSocket";
import type { SiteConfigLoader } from "@/core/config/SiteConfigLoader";
import { checkConnectivity } from "@/core/platform/checkConnectivity";
import { pause } from "@/core/time/timers";
import { waitForSession } from "./waitForSession";

/** From a document that couldn't be had to the next question, in milliseconds. */
const timeBetweenTries = 3000;

type Loader = Pick<SiteConfigLoader, "applyNewest" | "isBuiltIn">;

/**
 * The document that the app was built with may name a backend that isn't there any more. So the newest
 * is asked for again until it comes, or a session. False without a network.
 */
export async function findBackend(socket: CorvexSocket, loader: Loader): Promise<boolean> {
  await socket.init();
  // It may break again while somebody still asks.
  let isFound = false;
  const found = waitForSession(socket).then(() => {
    isFound = true;
    return true;
  });
  const isWanted = () => !isFound && !socket.session;
  return Promise.race([found, askForNewest(socket, loader, isWanted)]);
}

async function askForNewest(
  socket: CorvexSocket,
  loader: Loader,
  isWanted: () => boolean,
): Promise<boolean> {
  while (isWanted()) {
    if (await loader.applyNewest(isWanted)) {
      // The connection that is being made leads to the former one.
      socket.resetSession();
      return true;
    }
    if (!(await checkConnectivity())) return false;
    await pause(timeBetweenTries);
  }
  return true;
}
