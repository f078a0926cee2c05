import type { Backend } from "@/core/backend/Backend";
import type { UnknownOutcomePrompt } from "@/core/backend/MoneyRequest";
import { MoneyRequests } from "@/core/backend/MoneyRequests";
import type { Command } from "@/core/backend/protocol";
import { showAlert } from "@/core/feedback/showAlert";
import { translate } from "@/core/localization/translate";
import { openMyBetsPage } from "@/core/navigation/openMyBetsPage";
import type { MyBetsController } from "../MyBetsController";
import { MyBetsPart } from "../MyBetsPart";
import { namedDud } from "../namedDud";

/** Gives open bets to other players. Each order is sent at most once. */
export class DudGifts extends MyBetsPart {
  private readonly requests: MoneyRequests<number>;
  /** Bets that were given away, while the list may still show them as the player's. */
  private readonly given = new Set<number>();

  constructor(myBets: MyBetsController, backend: Backend) {
    super(myBets, backend);
    this.requests = new MoneyRequests(backend, giftPrompt);
    this.include(this.requests);
  }

  isSendingGift(dudId: number): boolean {
    return this.requests.isUnderWay(dudId) || this.given.has(dudId);
  }

  /** Call it directly in the tap handler, so that the bet goes to the address that the player saw. */
  sendGiftDud(dudId: number, email: string) {
    if (this.isSendingGift(dudId)) return;
    this.requests.send(namedDud(dudId), buildGiftRequest(dudId, email), (outcome) => {
      this.myBets.reload();
      if (outcome.status === "unknown") return;
      const { status, answer } = outcome;
      if (status === "accepted") {
        this.given.add(dudId);
        this.notify();
        showAlert(translate("GIFT_DUD.TITLES.SUCCESS"), {
          style: "constructive",
          subtitle: translate("GIFT_DUD.SUB_TITLES.SUCCESSFULLY"),
        });
      } else {
        showAlert(translate("GIFT_DUD.TITLES.ERROR"), {
          style: "destructive",
          subtitle: answer.errorText,
          isError: true,
        });
      }
    });
  }
}

const buildGiftRequest = (dudId: number, email: string): Command => ({
  command: "send_gift_dud",
  params: { email, dud_id: dudId },
  rid: "SEND_GIFT_DUD",
});

const giftPrompt: UnknownOutcomePrompt = {
  title: "GIFT_DUD.DOUBT.TITLE",
  question: "GIFT_DUD.DOUBT.QUESTION",
  listName: "COUPON.DOUBT.MY_BETS",
  openList: openMyBetsPage,
};
