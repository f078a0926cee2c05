/*
 * Builds the commands that fetch and upload documents, without sending them. The upload builders
 * share one description of a file but wrap it differently: a list under image_objects or doc, or a
 * single object under image_info. Only the French upload strips the data URL's header; the others
 * pass it on as it is.
 */
import type { Command } from "@/core/backend/protocol";
import type { EncodedFile } from "@/core/feedback/pickDocument";
import { imageTypes, type WantedDocumentKind } from "./franceDocuments";

/**
 * The type's meaning depends on the command: the French upload takes it from imageTypes, while the
 * others get a number from their caller, so the numbers aren't interchangeable.
 */
const describe = ({ dataUrl, fileName }: EncodedFile, type: number) => ({
  image_data: dataUrl,
  image_type: type,
  name: fileName,
});

export const buildGetImagesRequest = (): Command => ({
  command: "get_images",
  params: {},
  rid: "GET_VERIFICATIONS_INFO",
});

export const buildGetFranceImagesRequest = (): Command => ({
  command: "get_client_legigame_uploaded_images",
  params: {},
  rid: "GET_CLIENT_LEGIGAME_UPLOADED_IMAGES",
});

export const buildSendDocumentRequest = (file: EncodedFile, type: number): Command => ({
  command: "add_or_update_client_image_v2",
  params: { image_objects: [describe(file, type)] },
  rid: "SEND_VERIFICATION",
});

/** This command expects the Base64 text without its header. */
export const buildSendFranceDocumentRequest = (
  { dataUrl, fileName }: EncodedFile,
  kind: WantedDocumentKind,
): Command => ({
  command: "add_or_upload_legigame_client_docs",
  params: { doc: [describe({ fileName, dataUrl: withoutHeader(dataUrl) }, imageTypes[kind])] },
  rid: "SEND_VERIFICATION_FRANCE",
});

export const buildAddTruNarrativeClientDocsRequest = (
  country: string,
  file: EncodedFile,
  type: number,
): Command => ({
  command: "add_tru_narrative_client_docs",
  params: { doc_country: country, doc_tag: "FRONT", image_info: describe(file, type) },
  rid: "SEND_TRUNARRATIVE",
});

/** "data:image/png;base64,AAAA" → "AAAA" */
export const withoutHeader = (dataUrl: string): string =>
  dataUrl.slice(dataUrl.lastIndexOf(",") + 1);
