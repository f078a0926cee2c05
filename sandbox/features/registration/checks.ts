/*
 * Answers the questions that a registration form asks before it is sent: whether an account
 * exists, who holds a tax number, what a scanned document says and which addresses match. The
 * answers about accounts come from the world's players, the others from the fixed tables here.
 * Digits of the input select many of the outcomes, so a tester can choose a case by typing.
 * Nothing here changes a player.
 */
import type { JsonObject } from "../../../src/core/backend/protocol";
import { isJsonObject } from "../../query/conditions";
import { codes, Refusal } from "../../Refusal";
import type { World } from "../../World";
import { findPlayer } from "./findPlayer";

/** Fields by which accounts can be looked up, by the backend's numbers. */
const properties: Readonly<Record<number, string>> = {
  1: "personal_id",
  2: "email",
  3: "phone",
  4: "username",
};

/** The state's register of tax numbers. The last digit selects the holder. */
const holders: readonly JsonObject[] = [
  {
    Name: "Ana Maria Souza Lima",
    BirthDate: 631152000,
    Address: { ZipCode: "01310-100", City: "São Paulo", Address: "Avenida Paulista", numero: 1578 },
  },
  {
    Name: "Jo Cristiano",
    BirthDate: "504921600",
    Address: { ZipCode: "20040-020", Town: "Rio de Janeiro", Address: "Rua da Assembleia" },
  },
];

/** The identity service's warnings, by the first digit of the tax number. */
const blacklist: Readonly<Record<string, JsonObject>> = {
  7: { pep: true },
  8: { fraudster: true },
};

/** The result of every scan of an identity document, whatever the picture shows. */
const scannedDocument = {
  first_name: "Camille",
  last_name: "Laurent",
  birth_date: "1991-07-14",
  gender: "F",
  birth_region: "Lyon",
};

/**
 * The position in this list becomes part of a place's id, so a new order gives existing ids
 * another address.
 */
const streets: readonly (readonly [street: string, town: string, code: string])[] = [
  ["Kestrel Road", "London", "SE24 0EX"],
  ["Kestrel Way", "Manchester", "M22 4RG"],
  ["Mill Lane", "Cambridge", "CB2 1RX"],
  ["Harbour Street", "Whitstable", "CT5 1AH"],
  ["High Street", "Oxford", "OX1 4AS"],
  ["High Street", "Edinburgh", "EH1 1SR"],
  ["High Street", "Lewes", "BN7 2LN"],
];

/** Checks and lookups during registration, including those by third parties. */
export function checks(world: World) {
  world.command("check_client_with_same_personal_id", ({ personal_id: id }) => {
    if (findPlayer(world, "personal_id", id)) {
      return { HasError: true, details: [{ Key: "DuplicatePersonalId" }] };
    }
    // Personal ids that begin with 7 or 8 belong to residents from abroad. Here they simulate an account
    // at another site of the country.
    if (/^[78]/.test(String(id))) {
      // No player is looked up for this answer, so the masked address is a fixed one.
      return {
        HasError: true,
        details: [{ Key: "EmailValidation", checkEmail: "a***@post.test" }],
      };
    }
    return { HasError: false };
  });

  world.command("check_client_for_existence", ({ properties_to_check: raw }) => {
    // Only the first property counts; further ones in the list are ignored.
    const [asked] = Array.isArray(raw) ? raw : [];
    if (!isJsonObject(asked)) throw new Refusal(codes.badRequest);
    const player = findPlayer(world, properties[Number(asked.prop_id)] ?? "", asked.value);
    if (!player) return { details: { Exists: false } };
    const { id = 0, email = null } = player.profile.fields;
    const MaskedEmail = email && String(email).replace(/^(.).*@/, "$1***@");
    return { details: { Exists: true, ClientId: id, MaskedEmail } };
  });

  world.command("get_legitimuz_cpf_info_v2", ({ cpf }) => {
    // Simulates a number that isn't registered.
    if (String(cpf).startsWith("9")) throw new Refusal(codes.invalidCredentials, { status: 3064 });
    // With two holders, an even last digit selects the first and an odd one the second: 7 % 2 is
    // 1.
    const holder = holders[Number(String(cpf).at(-1)) % holders.length]!;
    return { details: { ...holder, Cpf: cpf!, Situation: "Regular" } };
  });

  world.command("fast_reg_recognize_image", ({ image_data: image }) => {
    if (!String(image).startsWith("data:")) throw new Refusal(codes.badRequest);
    return scannedDocument;
  });

  world.route("GET", "/public/consultas/cpf", ({ query }) => {
    // Looks at the first digit only: a number that begins with 7 or 8 gets a warning, while
    // others, and a missing number, get none.
    const found = blacklist[query.get("cpf")?.[0] ?? ""];
    return found ? { blacklist: true, blacklist_info: found } : { blacklist: false };
  });

  world.route("POST", "/v1/places:action", ({ body }) => {
    // Splits the input into house number and street: "12 High" searches for "High" and keeps 12
    // for the suggestions. Without a number, the house is number 1.
    const typed = isJsonObject(body) ? String(body.input).replace(/^\d+\s*/, "") : "";
    const number = /^\d+/.exec(isJsonObject(body) ? String(body.input) : "")?.[0] ?? "1";
    const suggestions = streets.flatMap(([street, town], index) => {
      const text = `${number} ${street}, ${town}, UK`;
      // Compares from the start of the street and ignores case. "high street, l" leaves only
      // Lewes, as the town is part of the compared text.
      const isMeant = `${street}, ${town}`.toLowerCase().startsWith(typed.toLowerCase());
      const placePrediction = { placeId: `${index}-${number}`, text: { text } };
      return isMeant ? [{ placePrediction }] : [];
    });
    // An empty input matches all seven streets, hence the cut to five.
    return { suggestions: suggestions.slice(0, 5) };
  });

  world.route("GET", "/v1/places/:id", ({ segments: { id = "" } }) => {
    // Undoes the placeId of the suggestions: "4-12" is the entry at index 4 with house number 12,
    // so "12 High Street, Oxford OX1 4AS, UK". An index outside the list leaves the parts
    // undefined and ends in the 404.
    const [index, number] = id.split("-");
    const [street, town, code] = streets[Number(index)] ?? [];
    if (!street || !town || !code) throw new Refusal(404);
    return {
      id,
      formattedAddress: `${number} ${street}, ${town} ${code}, UK`,
      addressComponents: [
        { longText: town, types: ["postal_town"] },
        { longText: code, types: ["postal_code"] },
      ],
    };
  });
}
