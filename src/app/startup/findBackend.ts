import type { CorvexSocket } from "@/core/backend/CorvexSocket";
import type { SiteConfigLoader } from "@/core/config/SiteConfigLoader";
import { type SiteConfig, siteConfig } from "@/core/config/siteConfig";
import { whenIdle } from "@/core/platform/whenIdle";

/** From one question for newer settings to the next, in milliseconds. It grows while nothing helps. */
const shortestPause = 3000;
const longestPause = 60_000;

/**
 * Fetches the newest settings, as each start does. Until the first session they count at once, since the
 * phone's may name a backend that has moved, and are asked for again while no connection comes about. Later
 * they count only if they name another backend than the one that can't be reached.
 */
export function findBackend(
  socket: CorvexSocket,
  loader: Pick<SiteConfigLoader, "applyNewest" | "isNewest">,
  onNews: () => void,
) {
  let hasStarted = false;
  let hadSession = false;
  let pause = shortestPause;
  let nextTime = 0;

  const isWanted = ({ corvex }: SiteConfig) =>
    !socket.session && (!hasStarted || corvex.url !== siteConfig().corvex.url);

  async function askForNewest() {
    nextTime = performance.now() + pause;
    pause = Math.min(2 * pause, longestPause);
    const { url } = siteConfig().corvex;
    if (!(await loader.applyNewest(isWanted))) return;
    // A connection that is being made leads to the former one.
    if (siteConfig().corvex.url !== url) socket.resetSession();
    onNews();
  }

  function check() {
    const { session } = socket;
    if (session) {
      hasStarted = true;
      pause = shortestPause;
    }
    // A break that ends with the next attempt tells nothing.
    const hasFailed = !session && !hadSession;
    hadSession = session !== undefined;
    if (hasFailed && performance.now() >= nextTime) askForNewest();
  }

  socket.addListener(check);
  if (socket.session) check();
  whenIdle().then(() => {
    // The first start of all has just asked.
    if (!loader.isNewest && nextTime === 0) askForNewest();
  });
}
