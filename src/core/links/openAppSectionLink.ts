import { type LinkTargetName, openLinkTarget } from "./linkTargets";
import type { AppLink } from "./readAppLink";

/** The first word that the link holds decides. */
const sections: readonly (readonly [word: string, LinkTargetName])[] = [
  ["live", "casinoLive"],
  ["casino", "casinoSlots"],
  ["top", "top"],
  ["sport", "sport"],
  ["poker", "games"],
];

/** Leads to a main tab. */
export function openAppSectionLink({ text }: AppLink) {
  const [, target] = sections.find(([word]) => text.includes(word)) ?? [];
  if (target) openLinkTarget(target);
}
