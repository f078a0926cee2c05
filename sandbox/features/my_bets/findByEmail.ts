/*
 * Finds the first player whose profile has exactly this email, or undefined if none does.
 */
import type { Json } from "../../../src/core/backend/protocol";
import type { Player } from "../../Player";
import type { World } from "../../World";

export const findByEmail = ({ players }: World, email: Json | undefined): Player | undefined =>
  [...players.values()].find(({ profile }) => profile.fields.email === email);
