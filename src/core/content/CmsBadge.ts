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

/** A word on a picture, a provider or a button. */
export interface CmsBadge {
  readonly kind: CmsBadgeKind;
  /** Shown by the kinds that have no word of their own. */
  readonly title: string;
}

/** These say what the editors wrote. */
const titledKinds: readonly CmsBadgeKind[] = ["badgeFree", "badgeDefault"];

/** One badge comes alone, several as a list. Those without a word are left out. */
export function readCmsBadges(raw: Json | undefined): readonly CmsBadge[] {
  return (Array.isArray(raw) ? raw : [raw]).filter(isJsonObject).flatMap((badge) => {
    const code = String(badge.class ?? badge.name ?? "default").toLowerCase();
    const kind = Object.hasOwn(kinds, code) ? kinds[code as keyof typeof kinds] : "badgeDefault";
    const title = plainText(toText(badge.title));
    return title || !titledKinds.includes(kind) ? { kind, title } : [];
  });
}
