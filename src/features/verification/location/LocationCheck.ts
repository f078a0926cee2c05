import type { GeoLocationAction } from "@/core/navigation/verifyLocation";

/** Whose place is looked for, and why. What nobody knows of them yet is empty. */
export interface LocationCheck {
  /** They are counted. */
  readonly number: number;
  readonly action: GeoLocationAction;
  readonly cpf: string;
  readonly email: string;
  readonly playerId: string;
}
