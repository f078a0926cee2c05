import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import type { Json, JsonObject } from "@/core/backend/protocol";
import { readUtcDate } from "@/core/formats/parseUtcDate";
import { isJsonObject } from "@/core/parsing/isJsonObject";
import { objectsOf } from "@/core/parsing/listOf";
import { asInteger } from "@/core/parsing/singleValues";
import {
  type DocumentKind,
  type FranceDocumentStatus,
  type FranceProcessState,
  imageTypes,
  readFranceDocumentStatus,
  readFranceProcessState,
  type WantedDocumentKind,
} from "./franceDocuments";
import { labelOfType } from "./verificationFileTypes";

const reviewStatuses = ["none", "newV", "verified", "rejected", "inProgress"] as const;

/** The state of a document's review. */
export type DocumentReviewStatus = (typeof reviewStatuses)[number];

/**
 * A document that the player has sent, or an upload slot: the place for a document that French law
 * requires, empty or not.
 */
export interface VerificationDocument {
  readonly id?: number;
  /** A text key. */
  readonly typeLabel: string;
  /** In milliseconds since the epoch. */
  readonly created?: number;
  /** Unset for upload slots, which have the three statuses below. */
  readonly reviewStatus?: DocumentReviewStatus;
  readonly verifyStatus?: FranceDocumentStatus;
  readonly processState?: FranceProcessState;
  readonly verificationState?: FranceProcessState;
  /** Base64, with or without a "data:" header. */
  readonly imageData?: string;
  readonly name?: string;
  readonly kind: DocumentKind;
}

type Answer = Pick<CustomCorvexAnswer, "data">;

export function readVerificationDocuments({ data }: Answer): readonly VerificationDocument[] {
  if (!Array.isArray(data.data)) throw new TypeError("The documents aren't a list.");
  return objectsOf(data.data).map((raw) => ({
    ...readFacts(raw),
    reviewStatus: documentReviewStatusFromCode(asInteger(raw.Status)),
    kind: "none",
  }));
}

const slots = { idDoc: "IdDoc", addressDoc: "AddressDoc", bankDoc: "BankDoc" } as const;

/**
 * Reads the documents that French law requires. One that the answer leaves out becomes an empty upload
 * slot, since the player has to send it all the same.
 */
export function readFranceVerificationDocuments({ data }: Answer): readonly VerificationDocument[] {
  const { details } = data;
  if (!isJsonObject(details)) throw new TypeError("The documents have no details.");
  const kinds = Object.keys(imageTypes) as WantedDocumentKind[];
  return kinds.map((kind) => {
    const slot = details[slots[kind]];
    const found = isJsonObject(slot) ? slot : {};
    const facts = readFacts(found);
    // Without a document the status means nothing.
    const verifyStatus = facts.id === 0 ? undefined : asInteger(found.VerifyStatus);
    return {
      ...facts,
      verifyStatus: verifyStatus === undefined ? undefined : readFranceDocumentStatus(verifyStatus),
      processState: readFranceProcessState(asInteger(found.ProcessState)),
      verificationState: readFranceProcessState(asInteger(found.VerificationState)),
      kind,
    };
  });
}

export const documentReviewStatusFromCode = (code: number | undefined): DocumentReviewStatus =>
  reviewStatuses[code ?? 0] ?? "none";

const readFacts = ({ Id, CreatedDate, TypeId, ImageData, Name }: JsonObject) => ({
  id: asInteger(Id),
  typeLabel: labelOfType(asInteger(TypeId)),
  created: readDate(CreatedDate),
  imageData: readText(ImageData),
  name: readText(Name),
});

const readText = (raw: Json | undefined) =>
  typeof raw === "string" && raw !== "" ? raw : undefined;

function readDate(raw: Json | undefined): number | undefined {
  if (typeof raw !== "string") return undefined;
  const time = readUtcDate(raw) ?? Date.parse(raw);
  return Number.isNaN(time) ? undefined : time;
}

export const isAccepted = ({ reviewStatus, verificationState }: VerificationDocument): boolean =>
  reviewStatus === "verified" || verificationState === "verified";

/** Sent documents, the newest first, those without a date last. Leaves out empty upload slots. */
export function listSentDocuments(
  documents: readonly VerificationDocument[],
): readonly VerificationDocument[] {
  if (documents.every(({ id }) => id === 0)) return [];
  return documents
    .filter(({ reviewStatus, verifyStatus }) => reviewStatus ?? verifyStatus)
    .sort((a, b) => (b.created ?? 0) - (a.created ?? 0) || (b.id ?? 0) - (a.id ?? 0));
}
