import { isJsonObject } from "../../query/conditions";
import { Refusal } from "../../Refusal";
import type { World } from "../../World";

/** The app's settings for the location checks. */
export const locationSettings = {
  enableRequestGeolocation: true,
  apiUrl: "/location-checks",
  token: "location-token",
};

/**
 * A third party that checks where players are. Everybody passes, unless set otherwise:
 * `player.settings.change({ location: "refused" })`, or "silent" for no answer at all.
 */
export function locationCheck(world: World) {
  world.route("GET", "/js/sdk/antifraude.js", () => script);
  world.route("POST", "/location-checks", ({ body }) => {
    if (!isJsonObject(body) || body.token !== locationSettings.token) throw new Refusal(401, {});
    const player = [...world.players.values()].find(
      ({ profile }) => String(profile.id) === body.ref_id_geoloc,
    );
    return { status: player?.settings.value.location ?? "passed" };
  });
}

/** A mock of the provider's script. */
const script = `
window.LegitimuzAntiFraude = class {
  constructor(options) {
    this.options = options;
  }
  mount() {}
  async sendAnalisys(person) {
    const { apiURL, token, action, enableRequestGeolocation, eventHandler } = this.options;
    const place = enableRequestGeolocation ? await findPlace() : null;
    const body = JSON.stringify({ ...person, token, action, place });
    const reply = await fetch(new URL(apiURL, document.baseURI), { method: "POST", body });
    const { status = "failed" } = await reply.json();
    if (status !== "silent") eventHandler({ name: "analysis", status });
  }
};
const findPlace = () =>
  new Promise((resolve) => {
    setTimeout(resolve, 3000, null);
    navigator.geolocation.getCurrentPosition(
      ({ coords: { latitude, longitude } }) => resolve({ latitude, longitude }),
      () => resolve(null),
    );
  });`;
