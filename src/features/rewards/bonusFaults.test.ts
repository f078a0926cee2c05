/*
 * Checks for each order in a table that one tap is carried out as one command, whatever fault
 * `faultTest` brings about. Each table entry knows how to give its order and how to tell that the
 * app has reported success. The fake world counts the commands that reach it, and `faultTest` gets
 * that count together with ways to tap, to look for success and to clean up.
 */
import { test } from "vitest";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { toastQueue } from "@/core/feedback/ToastQueue";
import { createBonuses } from "~tests/createBonuses";
import { faultTest } from "~tests/faultTest";
import type { BonusesController } from "./BonusesController";
import { parseBonus } from "./bonuses/Bonus";
import { bonusRequestSources } from "./requests/ClientBonusRequest";

/**
 * Type 6 is a free bet. The id isn't 0, so it alone identifies the bonus.
 */
const bonus = parseBonus({ id: 7, partner_bonus_id: 71, bonus_type: 6 });
const seen = { place: "sport", location: "sport" } as const;

/**
 * Returns a function, so the alerts are searched when the question is asked, not when the table is
 * built.
 */
const isTold = (title: string) => () => alertQueue.alerts.some((alert) => alert.title === title);

interface Order {
  readonly command: string;
  give(bonuses: BonusesController): void;
  /** Whether the app has reported success since the tap. */
  isToldDone(bonuses: BonusesController): boolean;
}

/**
 * `isQuietlyDone` is declared further down. That works because the entries call it only once a
 * test runs, whereas `isTold` is called while the table is built and must come first.
 */
const orders: readonly Order[] = [
  {
    command: "claim_bonus",
    give: ({ orders }) => orders.claimBonus(bonus, seen),
    isToldDone: isTold("BONUSES.CLAIM_SUCCESS_TITLE"),
  },
  {
    command: "cancel_bonus",
    give: ({ orders }) => orders.cancelBonus(bonus, seen),
    isToldDone: ({ orders }) => isQuietlyDone(orders.isUnderWay(bonus)),
  },
  {
    command: "convert_free_dud_to_money",
    give: ({ orders }) => orders.convertFreeDudToMoney(bonus, seen),
    // Accepts any success toast, whatever its text.
    isToldDone: () => toastQueue.toasts.some(({ type }) => type === "success"),
  },
  {
    command: "apply_promo_codes",
    give: ({ codes }) => codes.applyPromoCode("DERBY10", "bonuses"),
    isToldDone: isTold("BONUSES.PROMO_SUCCESS_TITLE"),
  },
  {
    command: "apply_scratch_card",
    give: ({ codes }) => codes.applyScratchCard("4417209355"),
    isToldDone: isTold("BONUSES.SCRATCH_SUCCESS_TITLE"),
  },
  {
    command: "create_client_bonus_request",
    give: ({ requests }) => requests.create(bonusRequestSources[0]),
    isToldDone: ({ requests }) => isQuietlyDone(requests.isCreating),
  },
];

/** Success without a message: the button is enabled again, and no alert is open. */
const isQuietlyDone = (isUnderWay: boolean) => !isUnderWay && alertQueue.alerts.length === 0;

test.each(orders)("whatever goes wrong, one tap is one $command", (order) => {
  const { command, give } = order;
  // The real backend would refuse a repeated order. This one counts it: the app must not send any.
  let timesDone = 0;
  return faultTest({
    command,
    start(backend, world) {
      // `start` begins a new count, so commands from an earlier start don't add to it.
      timesDone = 0;
      world.command(command, () => {
        timesDone += 1;
        return { result: 0 };
      });
      const bonuses = createBonuses(backend);
      // Before the first tap no order is under way and no alert is open, which `isQuietlyDone`
      // would take for success.
      let isTapped = false;
      return {
        tap() {
          // The player closes refusals. An alert about an unknown outcome covers the button.
          const refusals = alertQueue.alerts.filter(({ testID }) => testID?.includes("true"));
          for (const refusal of refusals) alertQueue.close(refusal);
          // An alert that isn't a refusal blocks the tap: no order is given, and `isTapped` keeps
          // its value.
          if (alertQueue.alerts.length > 0) return;
          isTapped = true;
          give(bonuses);
        },
        isToldDone: () => isTapped && order.isToldDone(bonuses),
        dispose: () => bonuses.dispose(),
      };
    },
    countDone: () => timesDone,
  });
});
