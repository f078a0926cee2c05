/*
 * Handles the checks of a CPF and Brazil's terms for players who are logged in. Both commands
 * share one check of the number, and the second also writes the confirmed data to the player's
 * profile.
 */
import { Refusal } from "../../Refusal";
import type { World } from "../../World";
import { playerOf } from "../players";

const invalidCpf = 3064;

/** Confirmations that some countries require before players can bet. Accepts every CPF except zeros. */
export function nationalTerms(world: World) {
  // Wants exactly eleven digits without punctuation: "01234567890" passes, "012.345.678-90"
  // doesn't. Check digits aren't verified.
  const check = (cpf: unknown) => {
    if (!/^\d{11}$/.test(String(cpf)) || /^0+$/.test(String(cpf))) {
      throw new Refusal(1, { status: invalidCpf });
    }
  };

  world.command("validate_cpfs", ({ cpfs }, connection) => {
    playerOf(connection);
    check(cpfs);
    return { result: 0 };
  });

  world.command("accept_brazil_terms_and_conditions", (given, connection) => {
    const { terms_and_conditions_version, personal_id, mobile_phone, birth_date } = given;
    const player = playerOf(connection);
    // Comes before the change, so a refused number leaves the profile as it was.
    check(personal_id);
    player.change({
      terms_and_conditions_version: terms_and_conditions_version ?? "",
      personal_id: personal_id ?? "",
      phone: mobile_phone ?? "",
      birth_date: birth_date ?? "",
    });
    return { result: 0 };
  });
}
