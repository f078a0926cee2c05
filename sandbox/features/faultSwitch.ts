import type { Json } from "../../src/core/backend/protocol";
import { readFault } from "../Faults";
import { isJsonObject } from "../query/conditions";
import { Refusal } from "../Refusal";
import type { World } from "../World";

/** Switches faults by hand while the app runs: POST adds one, DELETE clears all, GET lists them. */
export function faultSwitch(world: World) {
  const path = "/sandbox/faults";
  const show = () => world.faults.list as unknown as Json;

  world.route("GET", path, show);
  world.route("POST", path, ({ body }) => {
    if (!isJsonObject(body)) throw new Refusal(400, { message: "Send a fault as a JSON object" });
    world.faults.add(readFault(body));
    return show();
  });
  world.route("DELETE", path, () => {
    world.faults.clear();
    return show();
  });
}
