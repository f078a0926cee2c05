import type { Json } from "../../../src/core/backend/protocol";
import type { Player } from "../../Player";
import type { World } from "../../World";

/** Normalises phone numbers: "+49 151…" and "0049151…" are the same. */
const unify = (key: string, value: Json | undefined) =>
  key === "phone" && typeof value === "string" ? value.replace(/^\s*(\+|00)|[\s()/-]/g, "") : value;

/** Finds the player with this value in the profile. An empty value matches nobody. */
export function findPlayer(
  { players }: World,
  key: string,
  value: Json | undefined,
): Player | undefined {
  const wanted = unify(key, value);
  if (wanted === undefined || wanted === "") return undefined;
  return [...players.values()].find(({ profile }) => unify(key, profile.fields[key]) === wanted);
}

/** Finds the player with this username, e-mail address or phone number. */
export const findByLogin = (world: World, login: Json | undefined): Player | undefined =>
  ["username", "email", "phone"]
    .map((key) => findPlayer(world, key, login))
    .find((player) => player !== undefined);
