import type { Json } from "../../../src/core/backend/protocol";
import type { Player } from "../../Player";
import type { World } from "../../World";

/** Whose profile says so. What a request leaves out belongs to nobody. */
export const findPlayer = (
  { players }: World,
  key: string,
  value: Json | undefined,
): Player | undefined =>
  value === undefined || value === ""
    ? undefined
    : [...players.values()].find(({ profile }) => profile.fields[key] === value);
