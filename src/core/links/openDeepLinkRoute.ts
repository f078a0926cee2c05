import { requireLogin } from "@/core/navigation/requireLogin";
import { deepLinkRoutes, type OnBusy, openEndedRoutes, pageRoutes } from "./deepLinkRoutes";
import { type LinkTargetName, linkPlace, openLinkTarget } from "./linkTargets";
import { type AppLink, splitPath } from "./readAppLink";

/** Opens a link whose path matches one of the app's routes. Returns false if none matches. */
export function openDeepLinkRoute(link: AppLink, onBusy?: OnBusy): boolean {
  const route = deepLinkRoutes.find(({ path }) => path.test(link.path));
  const target = findPageRoute(link);
  if (route && (link.isOnSite || route.comesFirst || !target)) {
    const [, below = ""] = route.path.exec(link.path) ?? [];
    const open = route.find(splitPath(below), link, onBusy);
    if (open) requireLogin(open, linkPlace, route.isForPlayers === true);
  } else if (target) openLinkTarget(target);
  return route !== undefined || target !== undefined;
}

/** Query parameters that select something within a lobby: `linkRules` handle links that have one. */
const namesInLobby = ["provider", "category", "openGames"];

function findPageRoute({ path, query, isOnSite }: AppLink): LinkTargetName | undefined {
  const whole = path.endsWith("/") ? path : `${path}/`;
  const [start = "", target] =
    Object.entries(pageRoutes).find(([start]) => whole.startsWith(start)) ?? [];
  const saysMore = (isOnSite && whole !== start) || namesInLobby.some((name) => query.has(name));
  return saysMore && openEndedRoutes.includes(start) ? undefined : target;
}
