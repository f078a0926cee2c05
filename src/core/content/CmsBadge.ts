import type { Json } from "@/core/backend/protocol";
import { plainText } from "@/core/formats/plainText";
import { isJsonObject } from "../parsing/isJsonObject";
import { toText } from "../parsing/singleValues";

const kinds = {
  exclusive: "badgeExclusive",
  new: "badgeNew",
  promo: "badgePromo",
  jackpot: "badgeJackpot",
  top: "badgeTop",
  vpn: "badgeVpn",
  tournament: "badgeTournament",
  free: "badgeFree",
  default: "badgeDefault",
} as const;

export type CmsBadgeKind = (typeof kinds)[keyof typeof kinds];

/** A label on a picture, a provider or a button, such as "New". */
export interface CmsBadge {
  readonly kind: CmsBadgeKind;
  /** The editors' text. Only shown for `titledKinds`: all other kinds have a fixed text in the app. */
  readonly title: string;
}

/** Badges that show their `title`. */
const titledKinds: readonly CmsBadgeKind[] = ["badgeFree", "badgeDefault"];

/**
 * The service sends a single badge as an object, several as a list. Skips badges without a text to show.
 */
export function readCmsBadges(raw: Json | undefined): readonly CmsBadge[] {
  return (Array.isArray(raw) ? raw : [raw]).filter(isJsonObject).flatMap((badge) => {
    const code = String(badge.class ?? badge.name ?? "default").toLowerCase();
    const kind = Object.hasOwn(kinds, code) ? kinds[code as keyof typeof kinds] : "badgeDefault";
    const title = plainText(toText(badge.title));
    return title || !titledKinds.includes(kind) ? { kind, title } : [];
  });
}
