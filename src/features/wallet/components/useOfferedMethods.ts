/*
 * Narrows the loaded payment methods to those that list the chosen balance among their products
 * for the current direction. A tap is tracked first, then the method is chosen in the controller,
 * and only then does the page with the form open, so that page finds the chosen method in place.
 */
import { openPage } from "@/core/navigation/openPage";
import type { TypeOf } from "@/core/state/ControllerSource";
import { useController } from "@/core/state/useController";
import { findLoadState } from "@/ui_kit/states/findLoadState";
import type { PaymentSystemModel } from "../payments/PaymentSystemModel";
import { formPages, type PlayerPayments } from "../payments/PlayerPayments";
import { trackMethodClick } from "../payments/walletEvents";

const productsOf = { deposit: "depositProducts", withdrawal: "withdrawProducts" } as const;

/** The methods for the balance that the player has chosen, and what a tap on one does. */
export function useOfferedMethods(type: TypeOf<PlayerPayments>) {
  const payment = useController(type);
  const status = useController(type, (it) => it.status);
  const all = useController(type, (it) => it.methods.systems);
  const balance = useController(type, (it) => it.balance);
  const { direction } = payment;
  // With the direction "deposit" and the balance "casino", a method whose `depositProducts` holds
  // just "sport" drops out.
  const systems = all.filter((system) => system[productsOf[direction]].includes(balance));
  const choose = (system: PaymentSystemModel) => {
    trackMethodClick(direction, system);
    payment.choose(system);
    openPage(formPages[direction]);
  };
  // Emptiness is judged after the filter: methods that exist only for the other balance count as
  // none.
  const isWaiting = findLoadState(status, systems.length === 0) === "loading";
  return { direction, status, isWaiting, systems, choose };
}
