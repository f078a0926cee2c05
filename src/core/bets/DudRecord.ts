import type { Decimal } from "decimal.js";
import type { JsonObject } from "../backend/protocol";
import type { DudBuilderSelectionModel } from "./DudBuilderSelectionModel";
import type { DudRecordStatus, DudSelectionStatus } from "./dudStatuses";

/** A placed bet, as in the bet history. Immutable: updates replace it. */
export interface DudRecord {
  readonly id: number;
  /** The backend's code of the kind of bet. */
  readonly type: number;
  /** `undefined` for an unknown code. */
  readonly status: DudRecordStatus | undefined;
  /** Sorted by the start of their games; in a chain bet, in the order of the chain. */
  readonly selections: readonly DudRecordSelection[];
  /** When it was placed, and when it was settled, in seconds. */
  readonly dateTime: number;
  readonly calcDate?: number;
  /** For system bets: how many outcomes each combination holds. */
  readonly systemMinCount?: number;
  readonly isDudBuilder: boolean;
  readonly dudBuilderDetails?: DudBuilderSelectionModel;
  readonly predefinedMultipleId: string;

  // Price and amounts, in the currency of the bet
  readonly currency?: string;
  readonly amount: Decimal;
  /**
   * The total price. -1 for starting prices, which are set later; 0 or `undefined` if each combination
   * has its own price.
   */
  readonly odds?: Decimal;
  readonly possibleWin?: Decimal;
  readonly payout?: Decimal;
  readonly bonus?: Decimal;
  readonly stakeTaxAmount: Decimal;
  readonly taxAmount?: Decimal;
  readonly possibleTaxAmount?: Decimal;

  // Cash-out: selling the bet before it's settled
  /** The amount that the backend now offers for the bet. */
  readonly cashOut?: Decimal;
  readonly isCustomCashoutAllowed: boolean;
  /** The bet is sold automatically once the offer reaches this. */
  readonly autoCashOutAmount?: Decimal;
  /** What is left of the stake after partial cash-outs, and what those have paid in total. */
  readonly remainingStake?: Decimal;
  readonly cashOutHistoryTotal: Decimal;

  readonly isOpen: boolean;
  readonly isSettled: boolean;
  readonly isOnHold: boolean;
  readonly hasUnsettledSelection: boolean;
  readonly isStartingPrice: boolean;
  readonly eachWay: boolean;
  readonly isSuperDud: boolean;
  readonly hasBonus: boolean;
  readonly isFreeDud: boolean;
  readonly isBonusMoney: boolean;
  readonly isFreeDudMoney: boolean;

  readonly isGift: boolean;
  readonly giftReceiverEmail: string;
  /** Login name of the player who placed the bet. For a gift, that's the giver. */
  readonly clientLogin: string;

  /** Text key of a promotion's note on this bet; empty without one. */
  readonly sportDrawTooltip: string;
  /** The backend's raw fields, named as in the bet history. */
  readonly told: JsonObject;
}

/** An outcome that was bet on. */
export interface DudRecordSelection {
  readonly selectionId: number;
  readonly marketId?: number;
  readonly gameId: number;
  readonly sportId?: number;
  readonly status: DudSelectionStatus | undefined;
  readonly isCalculated: boolean;
  readonly eventName: string;
  readonly marketName: string;
  readonly outcomeName?: string;
  readonly coefficient: Decimal;
  /** Whether it has a starting price, set when the race starts. */
  readonly spEnabled: boolean;
  /** The outcome's position in a chain bet. */
  readonly order?: number;

  readonly team1?: string;
  readonly team2?: string;
  readonly gameName?: string;
  readonly competitionName?: string;
  /** In seconds. */
  readonly gameStartDate: number;
  /** `undefined` until the game is over. */
  readonly gameEndTime?: number;
  readonly isMatchFinished?: boolean;
  /** The current state of the game. */
  readonly matchInfo?: string;
  /** The final score, or the current one. */
  readonly score?: string;

  /** The game whose outcomes the bet builder has combined, and their price together. */
  readonly dudBuilderMatchId?: number;
  readonly dudBuilderPrice?: Decimal;
  readonly told: JsonObject;
}
