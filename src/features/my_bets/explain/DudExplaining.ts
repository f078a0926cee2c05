import { MyBetsPart } from "../MyBetsPart";

/** Has the backend say why a bet ended as it did. */
export class DudExplaining extends MyBetsPart {}
