import { expect, test } from "vitest";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { parseBonus } from "./Bonus";
import { bonusCardItem } from "./BonusCardItem";

const [wagering, freeBet] = [2, 6];
const [offered, unpaid, active] = [0, 1, 2];

test.each<[kind: number, acceptance: number | undefined, can: string]>([
  [wagering, offered, "claim"],
  [wagering, unpaid, "claim cancel deposit"],
  [wagering, active, "claim cancel"],
  [wagering, undefined, "claim"],
  [freeBet, unpaid, "claim sell"],
  [freeBet, active, "claim sell"],
])("a bonus of kind %d in state %s: %s", (kind, acceptance, can) => {
  const found = { bonus_type: kind, acceptance_type: acceptance, can_accept: true };
  const bonus = parseBonus({ ...found, free_dud_percentge: kind === freeBet ? 4 : 0 });
  const read = () => {
    const { canClaim, canCashOut, canCancel, needsDeposit } = bonusCardItem(bonus);
    const all = { claim: canClaim, sell: canCashOut, cancel: canCancel, deposit: needsDeposit };
    return Object.entries(all).flatMap(([name, isPossible]) => (isPossible ? name : []));
  };
  setSiteConfigJson({
    features: { bonuses: { convert_free_dud_to_money: { enabled: true } } },
  });
  expect(read().join(" ")).toBe(can);
  // The phone's clock may be fast. To be safe, the app no longer asks for a deposit; whether the free
  // bet can still be sold, the backend decides.
  const past = { client_bonus_expiration_date: Date.now() / 1000 - 60 };
  const over = bonusCardItem(parseBonus({ ...found, ...past, free_dud_percentge: 4 }));
  expect([over.canCashOut, over.needsDeposit]).toEqual([true, false]);
  // A clock is assumed to be at most a day fast, so this bonus has surely expired.
  const longPast = { client_bonus_expiration_date: Date.now() / 1000 - 86_400 };
  const gone = bonusCardItem(parseBonus({ ...found, ...longPast, free_dud_percentge: 4 }));
  expect(Object.values(gone)).not.toContain(true);
  // Only some sites buy free bets back from players.
  setSiteConfigJson({});
  expect(read()).not.toContain("sell");
});
