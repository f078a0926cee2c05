/*
 * Maps a withdrawal's numeric status to the kind and translation key that a status label needs. A
 * code that the map lacks gets the look of a pending withdrawal, so a lookup has a result for any
 * number.
 */
import type { StatusKind } from "@/ui_kit/messages/StatusLabel";
import { cancelledStatus } from "../WithdrawalRequest";

interface StatusLook {
  readonly kind: StatusKind;
  readonly label: string;
}

const label = (name: string) => `WALLET.WITHDRAWAL_STATUS.${name}`;

export const paidStatus = 3;

const looks: ReadonlyMap<number, StatusLook> = new Map<number, StatusLook>([
  [0, { kind: "running", label: label("NEW") }],
  [1, { kind: "running", label: label("ALLOWED") }],
  [paidStatus, { kind: "done", label: label("PAID") }],
  [cancelledStatus, { kind: "cancelled", label: label("CANCELLED") }],
  [-2, { kind: "refused", label: label("REJECTED") }],
  [4, { kind: "refused", label: label("WITHDRAWAL_ROLLBACK") }],
]);

/**
 * Its kind is "running", so an unknown code doesn't look paid, cancelled or refused.
 */
const pending: StatusLook = { kind: "running", label: label("PENDING") };

/** The label for the backend's status code. Unknown codes count as pending. */
export const withdrawalStatusLook = (status: number): StatusLook => looks.get(status) ?? pending;
