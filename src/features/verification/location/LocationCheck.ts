import type { GeoLocationAction } from "@/core/navigation/verifyLocation";

/** Whose location is checked, and for which action. Unknown values are empty. */
export interface LocationCheck {
  /** A running number that identifies the check. */
  readonly number: number;
  readonly action: GeoLocationAction;
  readonly cpf: string;
  readonly email: string;
  readonly playerId: string;
}
