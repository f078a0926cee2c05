import { buildCheckDudStatusRequest } from "@/core/bets/buildCheckDudStatusRequest";
import type { DudRecord, DudRecordSelection } from "@/core/bets/DudRecord";
import { readCheckedDud } from "@/core/bets/readCheckedDud";
import { showAlert } from "@/core/feedback/showAlert";
import { showToast } from "@/core/feedback/showToast";
import { translate } from "@/core/localization/translate";
import { openSheet } from "@/core/navigation/openPage";
import { isJsonObject } from "@/core/parsing/isJsonObject";
import type { BetslipController } from "../BetslipController";
import { BetslipPart } from "../BetslipPart";
import { type BetslipSelection, createSelection } from "../BetslipSelection";
import { readOfferedOutcomes, requestGamesInBooking } from "./offeredOutcomes";
import { refuse, type SlipFiller } from "./SlipFiller";

/** A placed bet that another player has shared, and copying it into the slip. */
export class SharedDud extends BetslipPart {
  /** The bet on the open sheet. */
  dud: DudRecord | undefined;
  selections: readonly BetslipSelection[] = [];

  constructor(
    betslip: BetslipController,
    private readonly filler: SlipFiller,
  ) {
    super(betslip);
  }

  /** Shows the bet, and brings its outcomes into the slip if the player wants them. */
  open(dudId: number) {
    if (!this.betslip.context.isLoggedIn) return;
    this.filler.request(buildCheckDudStatusRequest(dudId), ({ data: { details } }) => {
      if (!isJsonObject(details))
        return refuse(translate("DUD_BOOKING.ERROR_ALERT.EMPTY_SUBTITLE"));
      const dud = readCheckedDud(details);
      const selections = dud.selections.map(toSelection);
      Object.assign(this, { dud, selections });
      openSheet("SharedDudPage").then(
        (wish) => wish === "add" && confirm(() => this.copy(dud, selections)),
      );
    });
  }

  /**
   * Copies the outcomes at the shared bet's prices, which the player has seen: the slip then shows which
   * prices have changed since.
   */
  private copy(dud: DudRecord, selections: readonly BetslipSelection[]) {
    const wanted = selections.filter(({ broken }) => !broken);
    this.filler.request(requestGamesInBooking(wanted), ({ data }) => {
      const offered = readOfferedOutcomes(data, { withoutBlocked: true });
      const left = wanted.filter(({ eventId }) => offered.has(eventId));
      if (left.length === 0) return tell("NO_EVENTS_ADDED");
      const outcomes = left.map(({ eventId, gameId, marketId, eventType, price }) => ({
        eventId,
        gameId,
        marketId,
        eventType,
        price: price?.toNumber() ?? 0,
      }));
      if (!this.filler.fill(outcomes, true)) return;
      this.betslip.cards.selectKindOf(dud);
      this.filler.showSlip();
      tell(left.length === selections.length ? "ALL_EVENTS_ADDED" : "PARTIAL_EVENTS_ADDED");
    });
  }
}

const textOf = (name: string) => translate(`SHARE_DUD.CONFIRMAITION_DIALOG.${name}`);

const confirm = (onPressed: () => void) =>
  showAlert(textOf("TITLE"), {
    subtitle: textOf("SUB_TITLE"),
    primaryAction: { label: textOf("PROCEED"), style: "constructive", onPressed },
    lastAction: { label: textOf("CNACEL"), style: "cancel" },
  });

function tell(result: "NO_EVENTS_ADDED" | "ALL_EVENTS_ADDED" | "PARTIAL_EVENTS_ADDED") {
  const message = translate(`COUPON.SHARE_DUD.${result}`);
  if (result === "NO_EVENTS_ADDED") showToast(message, { type: "error" });
  else showToast(message, { type: "success", position: "bottom" });
}

/** An outcome of a placed bet as a selection of the slip. `broken`: it can no longer be bet on. */
const toSelection = (placed: DudRecordSelection): BetslipSelection => ({
  ...createSelection({
    eventId: placed.selectionId,
    gameId: placed.gameId,
    marketId: placed.marketId,
    price: placed.coefficient.toNumber(),
    eventType: placed.spEnabled ? "startingPrice" : "regular",
  }),
  name: placed.eventName,
  marketName: placed.marketName,
  team1Name: placed.team1,
  team2Name: placed.team2,
  sportId: placed.sportId,
  startTime: placed.gameStartDate,
  isLoaded: true,
  broken:
    placed.status !== "notResulted" ||
    placed.gameEndTime !== undefined ||
    placed.coefficient.isZero(),
});
