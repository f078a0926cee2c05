/*
 * Turns the two statuses that a document can carry into one label. Two tables map each status to a
 * kind of label and a text key, and the component picks one entry and translates its text while
 * rendering. Both tables are typed as full records, so a status added to either type doesn't
 * compile until it has a look here.
 */
import { translate } from "@/core/localization/translate";
import { type StatusKind, StatusLabel } from "@/ui_kit/messages/StatusLabel";
import type { FranceDocumentStatus } from "../franceDocuments";
import type { DocumentReviewStatus, VerificationDocument } from "../VerificationDocument";

type Look = readonly [kind: StatusKind, text: string];

const unknown: Look = ["running", "VERIFICATION.VERIFICATION_STATUS.NONE"];

const looks: Readonly<Record<DocumentReviewStatus, Look>> = {
  none: unknown,
  newV: ["running", "VERIFICATION.VERIFICATION_STATUS.NEW"],
  verified: ["done", "VERIFICATION.VERIFICATION_STATUS.VERIFIED"],
  rejected: ["refused", "VERIFICATION.VERIFICATION_STATUS.REJECTED"],
  inProgress: ["running", "VERIFICATION.VERIFICATION_STATUS.IN_PROGRESS"],
};

const franceLooks: Readonly<Record<FranceDocumentStatus, Look>> = {
  none: unknown,
  notCheckedYet: ["running", "VERIFICATION.FRANCE.UPLOADED_STATUS.NOT_CHECKED_YET"],
  otherDocument: ["refused", "VERIFICATION.FRANCE.UPLOADED_STATUS.OTHER_DOCUMENT"],
  unacceptable: ["refused", "VERIFICATION.FRANCE.UPLOADED_STATUS.UNACCEPTABLE"],
  unreadable: ["refused", "VERIFICATION.FRANCE.UPLOADED_STATUS.UNREADABLE"],
  unconsistent: ["refused", "VERIFICATION.FRANCE.UPLOADED_STATUS.UNCONSISTENT"],
  expired: ["refused", "VERIFICATION.FRANCE.UPLOADED_STATUS.EXPIRED"],
  verified: ["done", "VERIFICATION.FRANCE.UPLOADED_STATUS.VERIFIED"],
};

type Props = Pick<VerificationDocument, "reviewStatus" | "verifyStatus">;

/** The state of a document; nothing for an empty upload slot. */
export function DocumentStatus({ reviewStatus, verifyStatus }: Props) {
  // The French status wins whenever there is one, even "none": with verifyStatus "expired" and
  // reviewStatus "verified", the label says expired. Only a missing verifyStatus lets reviewStatus
  // decide.
  const look = (verifyStatus && franceLooks[verifyStatus]) ?? (reviewStatus && looks[reviewStatus]);
  return look ? <StatusLabel kind={look[0]} text={translate(look[1])} /> : null;
}
