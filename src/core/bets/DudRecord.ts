import type { Decimal } from "decimal.js";
import type { JsonObject } from "../backend/protocol";
import type { DudBuilderSelectionModel } from "./DudBuilderSelectionModel";
import type { DudRecordStatus, DudSelectionStatus } from "./dudStatuses";

/** A placed bet as the history tells of it. It never changes: news make another one. */
export interface DudRecord {
  readonly id: number;
  /** The backend's code of the kind of bet. */
  readonly type: number;
  /** Nothing for one that nobody knows. */
  readonly status: DudRecordStatus | undefined;
  /** By their start; those of a chain in its own order. */
  readonly selections: readonly DudRecordSelection[];
  /** When it was placed, and when it was settled, in seconds. */
  readonly dateTime: number;
  readonly calcDate?: number;
  /** Of a system: how many outcomes each of its combinations holds. */
  readonly systemMinCount?: number;
  readonly isDudBuilder: boolean;
  readonly dudBuilderDetails?: DudBuilderSelectionModel;
  readonly predefinedMultipleId: string;

  // What it's worth, in the currency of the bet
  readonly currency?: string;
  readonly amount: Decimal;
  /** -1 where the prices are made later; 0 or nothing where combinations have prices of their own. */
  readonly odds?: Decimal;
  readonly possibleWin?: Decimal;
  readonly payout?: Decimal;
  readonly bonus?: Decimal;
  readonly stakeTaxAmount: Decimal;
  readonly taxAmount?: Decimal;
  readonly possibleTaxAmount?: Decimal;

  // What the player can sell it for
  /** The offer of this moment. */
  readonly cashOut?: Decimal;
  readonly isCustomCashoutAllowed: boolean;
  /** From this offer on it's sold by itself. */
  readonly autoCashOutAmount?: Decimal;
  /** What is left of the stake after a part was sold, and what all parts have brought. */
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
  /** Who has given it to the player. */
  readonly clientLogin: string;

  /** The text key of what a promotion says of this bet; empty without one. */
  readonly sportDrawTooltip: string;
  /** All that the backend told, in the names of the history. */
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
  /** Its price is made when the race starts. */
  readonly spEnabled: boolean;
  /** Its place in a chain. */
  readonly order?: number;

  readonly team1?: string;
  readonly team2?: string;
  readonly gameName?: string;
  readonly competitionName?: string;
  /** In seconds. */
  readonly gameStartDate: number;
  /** Nothing until the game is over. */
  readonly gameEndTime?: number;
  readonly isMatchFinished?: boolean;
  /** How the game stands. */
  readonly matchInfo?: string;
  /** How it ended, or would if it ended now. */
  readonly score?: string;

  /** The game whose outcomes the bet builder has combined, and their price together. */
  readonly dudBuilderMatchId?: number;
  readonly dudBuilderPrice?: Decimal;
  readonly told: JsonObject;
}
