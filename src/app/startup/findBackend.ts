import type { CorvexSocket } from "@/core/backend/CorvexSocket";
import type { SiteConfigLoader } from "@/core/config/SiteConfigLoader";
import { type SiteConfig, siteConfig } from "@/core/config/siteConfig";
import { whenIdle } from "@/core/platform/whenIdle";

/** Exponential backoff between requests for newer settings, in ms. */
const minBackoff = 3000;
const maxBackoff = 60_000;

/**
 * Fetches the site's newest settings once after each start, and again while no connection to the backend
 * succeeds. Before the first session they take effect at once, since the stored ones may name a backend
 * that has moved. Later, they take effect only if they name another backend than the one that can't be
 * reached.
 */
export function findBackend(
  socket: CorvexSocket,
  loader: Pick<SiteConfigLoader, "applyNewest" | "isNewest">,
  onSettingsChange: () => void,
) {
  let hasStarted = false;
  let hadSession = false;
  let backoff = minBackoff;
  let nextTime = 0;

  const isWanted = ({ corvex }: SiteConfig) =>
    !socket.session && (!hasStarted || corvex.url !== siteConfig().corvex.url);

  async function fetchNewest() {
    nextTime = performance.now() + backoff;
    backoff = Math.min(2 * backoff, maxBackoff);
    const { url } = siteConfig().corvex;
    if (!(await loader.applyNewest(isWanted))) return;
    // A connection attempt under way still goes to the old backend.
    if (siteConfig().corvex.url !== url) socket.resetSession();
    onSettingsChange();
  }

  function check() {
    const { session } = socket;
    if (session) {
      hasStarted = true;
      backoff = minBackoff;
    }
    // A disconnect alone says nothing: the next attempt may succeed.
    const hasFailed = !session && !hadSession;
    hadSession = session !== undefined;
    if (hasFailed && performance.now() >= nextTime) fetchNewest();
  }

  socket.addListener(check);
  if (socket.session) check();
  whenIdle().then(() => {
    // The first start of a version has already fetched the newest settings.
    if (!loader.isNewest && nextTime === 0) fetchNewest();
  });
}
