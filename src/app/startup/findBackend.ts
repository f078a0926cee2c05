import type { CorvexSocket } from "@/core/backend/CorvexSocket";
import type { SiteConfigLoader } from "@/core/config/SiteConfigLoader";
import { type SiteConfig, siteConfig } from "@/core/config/siteConfig";
import { whenIdle } from "@/core/platform/whenIdle";

/** Exponential backoff between requests for newer settings, in ms. */
const shortestPause = 3000;
const longestPause = 60_000;

/**
 * Fetches the newest settings, as each start does. Before the first session they take effect at once,
 * since the stored ones may name a backend that has moved; while no connection succeeds, they're fetched
 * again. After it, they take effect only if they name another backend than the one that can't be
 * reached.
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
    // A connection attempt under way still goes to the old backend.
    if (siteConfig().corvex.url !== url) socket.resetSession();
    onNews();
  }

  function check() {
    const { session } = socket;
    if (session) {
      hasStarted = true;
      pause = shortestPause;
    }
    // A disconnect alone says nothing: the next attempt may succeed.
    const hasFailed = !session && !hadSession;
    hadSession = session !== undefined;
    if (hasFailed && performance.now() >= nextTime) askForNewest();
  }

  socket.addListener(check);
  if (socket.session) check();
  whenIdle().then(() => {
    // The first start of a version has already fetched the newest settings.
    if (!loader.isNewest && nextTime === 0) askForNewest();
  });
}
