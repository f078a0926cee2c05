import { buildSettings } from "@/core/config/buildSettings";
import type { PaymentSystemModel } from "./PaymentSystemModel";
import { type PaymentGroup, paymentGroups } from "./paymentGroups";

const cryptoGroupId = 4;

/** The groups that aren't empty, after the one for all, and the methods of the selected one. */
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
