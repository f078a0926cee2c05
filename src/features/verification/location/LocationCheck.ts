import type { GeoLocationAction } from "@/core/navigation/verifyLocation";

/** A check of a player's location, for an action such as a login. Unknown values are empty. */
export interface LocationCheck {
  /** A running number that identifies the check. */
  readonly number: number;
  readonly action: GeoLocationAction;
  readonly cpf: string;
  readonly email: string;
  readonly playerId: string;
}
