import type { Json } from "../../../src/core/backend/protocol";
import type { Player } from "../../Player";
import type { World } from "../../World";

/** Phone numbers are the same however they're written: "+49 151…" or "0049151…". */
const unify = (key: string, value: Json | undefined) =>
  key === "phone" && typeof value === "string" ? value.replace(/^\s*(\+|00)|[\s()/-]/g, "") : value;

/** Whose profile says so. What a request leaves out belongs to nobody. */
export function findPlayer(
  { players }: World,
  key: string,
  value: Json | undefined,
): Player | undefined {
  const wanted = unify(key, value);
  if (wanted === undefined || wanted === "") return undefined;
  return [...players.values()].find(({ profile }) => unify(key, profile.fields[key]) === wanted);
}
