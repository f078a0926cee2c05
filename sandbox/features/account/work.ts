/*
 * Stores the additional data under the backend's field names in the player's settings, as
 * `client_info`, translating each given name through the table below.
 */
import type { JsonObject } from "../../../src/core/backend/protocol";
import { isJsonObject } from "../../query/conditions";
import { codes, Refusal } from "../../Refusal";
import type { World } from "../../World";
import { playerOf } from "../players";

/** The backend's name for each field. */
const names: Readonly<Record<string, string>> = {
  occupation: "Occupation",
  salary_min: "SalaryMin",
  salary_max: "SalaryMax",
  telegram_id: "TelegramId",
};

/** Data that players give beyond their profile, such as their occupation. */
export function work(world: World) {
  world.command("update_client_info", (params, connection) => {
    const { settings } = playerOf(connection);
    const changes: JsonObject = Object.fromEntries(
      Object.entries(params).map(([name, value]) => {
        const known = names[name];
        // Thrown before `settings.change` runs, so one refused name means that none of the
        // request's values are stored.
        if (!known) throw new Refusal(codes.badRequest);
        return [known, value];
      }),
    );
    const before = isJsonObject(settings.value.client_info) ? settings.value.client_info : {};
    // Merged with what is there, because a request may hold just some fields: sending only
    // `occupation` keeps an earlier `SalaryMin`.
    settings.change({ client_info: { ...before, ...changes } });
    return { result: 0 };
  });
}
