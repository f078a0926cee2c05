/*
 * Registers the commands of the player's account on the given world. `personalData` also completes
 * the existing players during this call, so `world.players` must be filled before.
 */
import type { World } from "../World";
import { friends } from "./account/friends";
import { messages } from "./account/messages";
import { password } from "./account/password";
import { personalData } from "./account/personalData";
import { reports } from "./account/reports";
import { secondFactor } from "./account/secondFactor";
import { work } from "./account/work";

/** Messages, friends and the player's own data. */
export function account(world: World) {
  messages(world);
  friends(world);
  work(world);
  personalData(world);
  password(world);
  reports(world);
  secondFactor(world);
}
