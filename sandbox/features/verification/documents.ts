import type { Json, JsonObject } from "../../../src/core/backend/protocol";
import type { Player } from "../../Player";
import { isJsonObject } from "../../query/conditions";
import { codes, Refusal } from "../../Refusal";
import type { World } from "../../World";
import { playerOf } from "../players";
import { type DocumentSlot, type SentDocument, documentStatuses as statuses } from "./SentDocument";

/** Types of documents of which a single one verifies the player's identity. */
const identityTypes = [2, 3, 4, 6, 23];

const slots: readonly DocumentSlot[] = ["IdDoc", "AddressDoc", "BankDoc"];

const slotTypes: Readonly<Record<DocumentSlot, number>> = { IdDoc: 2, AddressDoc: 13, BankDoc: 1 };

/** A document's status as three codes, for the answer that lists the documents required by law. */
const slotCodes: Readonly<Record<number, JsonObject>> = {
  [statuses.sent]: { VerifyStatus: 0, ProcessState: 6, VerificationState: 6 },
  [statuses.inReview]: { VerifyStatus: 0, ProcessState: 7, VerificationState: 7 },
  [statuses.accepted]: { VerifyStatus: 8, ProcessState: 10, VerificationState: 10 },
  [statuses.refused]: { VerifyStatus: 3, ProcessState: 5, VerificationState: 5 },
};

/** The profile's `active_step_state` for each status. */
const stepStates: Readonly<Record<number, number>> = {
  [statuses.inReview]: 7,
  [statuses.accepted]: 10,
  [statuses.refused]: 3,
};

const [reviewBegins, reviewEnds] = [2000, 6000];

/** A single grey pixel. */
const picture =
  "iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAAAAAA6fptVAAAACklEQVR4nGNoAAAAggCBd81ytgAAAABJRU5ErkJggg==";

/** One document in each status. The identity card was refused, so the player isn't verified. */
const formerDocuments = (now: number): readonly SentDocument[] => {
  const day = 86_400;
  const data = `data:image/png;base64,${picture}`;
  return [
    { id: 1, type: 13, name: "electricity-bill.png", sent: now - 4 * day, status: 2, data },
    { id: 2, type: 6, name: "identity-card-front.png", sent: now - 3 * day, status: 3, data },
    { id: 3, type: 1, name: "bank-statement.png", sent: now - 2 * day, status: 4, data },
    { id: 4, type: 14, name: "my-card.png", sent: now - day, status: 1, data },
  ];
};

/**
 * Uploaded documents. Each is reviewed after some seconds, and refused if its name contains "blurred".
 */
export function documents(world: World) {
  let lastId = 100;
  world.players.get("demo-papers")?.documents.push(...formerDocuments(world.clock.seconds));

  function take(player: Player, raw: Json | undefined, slot?: DocumentSlot) {
    const { image_data: data, image_type: type, name } = isJsonObject(raw) ? raw : {};
    if (typeof data !== "string" || typeof name !== "string" || !data || !Number.isInteger(type)) {
      throw new Refusal(codes.badRequest);
    }
    const facts = { type: Number(type), name, data, slot, sent: world.clock.seconds };
    const document: SentDocument = { ...facts, id: ++lastId, status: statuses.sent };
    player.documents.push(document);
    const review = (status: number) => () => {
      document.status = status;
      const isProof = status === statuses.accepted && provesIdentity(player, document);
      player.change({
        active_step_state: stepStates[status] ?? 0,
        ...(isProof && { is_verified: true }),
      });
    };
    const isBlurred = name.includes("blurred");
    world.clock.after(reviewBegins, review(statuses.inReview));
    world.clock.after(reviewEnds, review(isBlurred ? statuses.refused : statuses.accepted));
    return { result: 0 };
  }

  world.command("get_images", (_params, connection) =>
    playerOf(connection)
      .documents.filter(({ slot }) => !slot)
      .map((document) => ({ ...describe(document), Status: document.status })),
  );

  world.command("get_client_legigame_uploaded_images", (_params, connection) => {
    const sent = playerOf(connection).documents;
    const found = slots.map((slot) => {
      const document = sent.findLast((one) => one.slot === slot);
      return [
        slot,
        document ? { ...describe(document), ...slotCodes[document.status] } : { Id: 0 },
      ];
    });
    return { details: Object.fromEntries(found) };
  });

  world.command("add_or_update_client_image_v2", ({ image_objects: objects }, connection) =>
    take(playerOf(connection), Array.isArray(objects) ? objects[0] : undefined),
  );

  world.command("add_or_upload_legigame_client_docs", ({ doc }, connection) => {
    const found = Array.isArray(doc) && isJsonObject(doc[0]) ? doc[0] : {};
    const slot = slots[Number(found.image_type)];
    // This command expects the plain Base64, without the "data:…," prefix.
    if (!slot || String(found.image_data).includes(",")) throw new Refusal(codes.badRequest);
    return take(playerOf(connection), { ...found, image_type: slotTypes[slot] }, slot);
  });

  world.command("add_tru_narrative_client_docs", (params, connection) => {
    if (!/^[A-Z]{2}$/.test(String(params.doc_country))) throw new Refusal(codes.badRequest);
    return take(playerOf(connection), params.image_info);
  });
}

const describe = ({ id, type, name, data, sent }: SentDocument): JsonObject => ({
  Id: id,
  TypeId: type,
  Name: name ?? null,
  ImageData: data ?? null,
  CreatedDate: sent === undefined ? null : new Date(sent * 1000).toISOString().slice(0, 19),
});

/**
 * Whether the player is verified now that this document is accepted. Where the law requires certain
 * documents, both the identity and the address need an accepted one.
 */
function provesIdentity({ documents }: Player, { slot, type }: SentDocument): boolean {
  if (!slot) return identityTypes.includes(type);
  const isAccepted = (wanted: DocumentSlot) =>
    documents.some((one) => one.slot === wanted && one.status === statuses.accepted);
  return isAccepted("IdDoc") && isAccepted("AddressDoc");
}
