import type { Decimal } from "decimal.js";
import type { Backend } from "@/core/backend/Backend";
import type { Json } from "@/core/backend/protocol";
import { closePage } from "@/core/navigation/closePage";
import { openSheet } from "@/core/navigation/openPage";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { BetRequests } from "../../placement/BetRequests";
import { type ProviderDud, readProviderDud } from "./ProviderDud";
import { showDudBuilderError, showDudBuilderSuccess } from "./showDudBuilderResult";

/** A bet that the player has put together, with the game that it's about. */
interface BuiltBet extends ProviderDud {
  readonly game: string;
}

/** Places the bets that players put together on the provider's page. */
export class WebDudBuilderController extends ChangeNotifier {
  /** The bet on the open sheet. */
  providerDud: BuiltBet | undefined;
  private readonly requests: BetRequests<string>;

  constructor(backend: Backend) {
    super();
    this.requests = new BetRequests(backend);
    this.include(this.requests);
  }

  get isPlacing(): boolean {
    return this.requests.isAnyUnderWay;
  }

  /** Takes a message of the provider's page. While a bet is open, the page can't replace it. */
  async setProviderDud(message: Json | undefined, game: string) {
    const dud = readProviderDud(message);
    if (!dud || this.providerDud) return;
    this.providerDud = { ...dud, game };
    this.notify();
    await openSheet("DudBuilderStakePage");
    this.reset();
  }

  /** The stake comes from the player alone, never from the provider's page. */
  placeDud({ uid, game, lines }: BuiltBet, stake: Decimal) {
    const command = {
      command: "sport_cast_create_dud",
      params: { betslip_uid: uid, amount: stake.toNumber() },
      rid: "SPORT_CAST_CREATE_DUD",
    };
    // Recognises a second order of the same bet. `uid` can't: the provider gives the bet a new one when
    // it's built again.
    const bet = lines.length > 0 ? [game, ...lines].join("\n") : uid;
    this.requests.send({ id: bet, subject: game }, command, (outcome) => {
      if (outcome.status === "unknown") return;
      const { status, answer } = outcome;
      // If nothing was sent, the sheet stays open for another try.
      if (status !== "notSent" && this.providerDud?.uid === uid) closePage("DudBuilderStakePage");
      if (status === "accepted") showDudBuilderSuccess();
      else showDudBuilderError(answer.errorText);
    });
  }

  private reset() {
    this.providerDud = undefined;
    this.notify();
  }
}
