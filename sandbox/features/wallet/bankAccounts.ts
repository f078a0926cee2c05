/*
 * Answers the commands that list, save and delete a player's bank accounts, and the one that lists
 * banks. Saved lists are held per player in memory, for as long as the world's player exists.
 * Lists are replaced and never changed in place, because the initial one is a constant shared by
 * all worlds.
 */
import type { JsonObject } from "../../../src/core/backend/protocol";
import type { Player } from "../../Player";
import { codes, Refusal } from "../../Refusal";
import type { World } from "../../World";
import { playerOf } from "../players";

const companies: readonly JsonObject[] = [
  { CompanyId: "11", Name: "Harbour Savings Bank" },
  { CompanyId: "12", Name: "Northern Isles Cooperative Bank of Saltmarsh" },
  { CompanyId: "13", Name: "Tidewater Bank" },
];

/** Accounts that "demo-history" has used before. */
const former: readonly JsonObject[] = [
  {
    Id: 1,
    AccountId: "4817 2290 0031",
    AccountType: 1,
    BankId: "11",
    BankName: "Harbour Savings Bank",
    Branch: "204",
    DisplayName: "Household",
  },
  {
    Id: 2,
    AccountId: "0093 1186 4402",
    AccountType: 3,
    BankId: "12",
    BankName: "Northern Isles Cooperative Bank of Saltmarsh",
    Branch: "1120",
    DisplayName: "",
  },
];

const maxAccounts = 3;

export function bankAccounts(world: World) {
  const saved = new WeakMap<Player, readonly JsonObject[]>();
  // Counts for all players together. The first new account gets 11, clear of the ids 1 and 2 in
  // `former`.
  let lastId = 10;
  // `former` applies until the first change. An emptied list is still a list, so deleted accounts
  // don't come back.
  const accountsOf = (player: Player) =>
    saved.get(player) ?? (player.username === "demo-history" ? former : []);

  world.command("get_financial_companies", (_params, connection) => {
    playerOf(connection);
    return { details: companies };
  });

  world.command("get_bank_account", (_params, connection) => ({
    details: accountsOf(playerOf(connection)),
  }));

  world.command("save_bank_account", (params, connection) => {
    const player = playerOf(connection);
    const before = accountsOf(player);
    const { current_bank_account_id: id } = params;
    // The account being edited may keep its own number; the same number under another id is a
    // duplicate.
    const isSame = (one: JsonObject) => one.AccountId === params.account_id && one.Id !== id;
    if (before.some(isSame)) throw new Refusal(codes.badRequest, { status: 3146 });
    // Limits new accounts only: with three saved, editing one of them still works.
    if (id === undefined && before.length >= maxAccounts) throw new Refusal(codes.badRequest);
    // Counted after the refusals above, so that a refused request uses up no id.
    if (id === undefined) lastId += 1;
    const account = {
      Id: id ?? lastId,
      AccountId: params.account_id ?? "",
      AccountType: params.account_type ?? 0,
      BankId: params.bank_id ?? "",
      BankName: params.bank_name ?? "",
      Branch: params.branch ?? "",
      DisplayName: params.display_name ?? "",
      Created: params.created ?? 0,
    };
    // Drops the old version of an edited account. The new one goes to the end of the list, so
    // editing changes the order.
    const others = before.filter((one) => one.Id !== account.Id);
    saved.set(player, [...others, account]);
    return { result: 0 };
  });

  world.command("delete_bank_account", ({ bank_account_id: id }, connection) => {
    const player = playerOf(connection);
    const left = accountsOf(player).filter((one) => one.Id !== id);
    // Nothing was filtered out, so there is no account with this id. Ids are compared strictly:
    // "11" doesn't match 11.
    if (left.length === accountsOf(player).length) throw new Refusal(codes.badRequest);
    saved.set(player, left);
    return { result: 0 };
  });
}
