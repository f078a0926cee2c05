import { MyBetsPart } from "../MyBetsPart";

/** Shows bets to others. */
export class DudSharing extends MyBetsPart {}
