import { buildSettings } from "@/core/config/buildSettings";
import type { PaymentSystemModel } from "./PaymentSystemModel";
import { type PaymentGroup, paymentGroups } from "./paymentGroups";

const cryptoGroupId = 4;

/**
 * Returns the groups to choose from (all methods, then each group that isn't empty), the selected one,
 * and its methods.
 */
export function groupMethods(systems: readonly PaymentSystemModel[], chosen?: PaymentGroup) {
  const used = new Set(systems.map(({ paymentGroup }) => paymentGroup));
  const groups = paymentGroups.filter(
    (group) =>
      group.id === 0 ||
      (used.has(group) && (group.id !== cryptoGroupId || buildSettings.realMoneyGamingEnabled)),
  );
  const group = groups.find((one) => one === chosen) ?? (groups[0] as PaymentGroup);
  const shown = systems.filter(({ paymentGroup }) => group.id === 0 || paymentGroup === group);
  return { groups, group, shown };
}
