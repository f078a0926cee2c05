/*
 * Drives a real VerificationController through its documents part, with a fake backend and a fake
 * player around it. A test calls methods or changes the profile, answers requests by their id, and
 * then checks what was sent, what the list holds and which alerts appeared. Taking the sent
 * commands also empties their record, so a count covers the requests since the last look, and the
 * order of the checks matters.
 */
import { beforeEach, expect, test, vi } from "vitest";
import type { JsonObject } from "@/core/backend/protocol";
import { setCurrentFlavor } from "@/core/brand/currentFlavor";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePlayer } from "~tests/FakePlayer";
import { VerificationController } from "../VerificationController";
import { findSlotUse } from "./findSlotUse";
import { listSentDocuments } from "./VerificationDocument";

const file = { fileName: "card.png", dataUrl: "data:image/png;base64,AAAA" };
const identityCard = { value: 6, label: "" };

let backend: FakeBackend;
let player: FakePlayer;
const isIncomplete = vi.fn(() => false);

beforeEach(() => {
  backend = new FakeBackend();
  player = new FakePlayer();
  // The mock outlives the tests and one of them makes it return true, so it's set back here.
  isIncomplete.mockReturnValue(false);
});

/**
 * Building isn't enough: until `start` runs, the documents part listens neither to the session nor
 * to its own list, so a profile change or a logout would leave it as it is.
 */
function open() {
  const verification = new VerificationController(backend, player, isIncomplete);
  verification.start();
  return { verification, documents: verification.documents };
}

const alerts = () => alertQueue.alerts.map(({ title, subtitle }) => subtitle ?? title);

test("parses documents with missing values, and sorts the newest first", () => {
  const { verification, documents } = open();
  documents.list.load();
  // Status 9 lies outside the five known ones and reads as "none", "yesterday" leaves the creation
  // time unset, and the bare string is dropped because it isn't an object. In sorting, an unset
  // date counts as 0, so document 2 comes after 3 and 1.
  const { data } = {
    data: [
      {
        Id: 1,
        TypeId: 23,
        Status: 2,
        CreatedDate: "2026-03-01T10:00:00",
        ImageData: "AA",
        Name: "a",
      },
      { Id: 2, TypeId: 17, Status: 9, CreatedDate: "yesterday" },
      { Id: 3, TypeId: 3, Status: 3, CreatedDate: "2026-03-02T10:00:00Z", Name: null },
      "nonsense",
    ],
  };
  backend.answer("GET_VERIFICATIONS_INFO", { data });
  const listed = listSentDocuments(documents.list.value);
  expect(
    listed.map(({ id, typeLabel, reviewStatus }) => [
      id,
      typeLabel.split(".").at(-1),
      reviewStatus,
    ]),
  ).toEqual([
    [3, "PASSPORT", "rejected"],
    [1, "RESIDENCY_CARD", "verified"],
    [2, "OTHER", "none"],
  ]);
  verification.dispose();
});

test("a document is accepted, refused or lost, and the player hears which", () => {
  const { verification, documents } = open();
  const onTaken = vi.fn();
  const send = () => documents.uploadDocument(file, onTaken);
  send();
  documents.setSelectedDocument(identityCard);
  isIncomplete.mockReturnValue(true);
  send();
  expect([backend.takeSent(), documents.uploading]).toEqual([[], undefined]);

  isIncomplete.mockReturnValue(false);
  send();
  send();
  expect(backend.takeSent()).toEqual([
    {
      command: "add_or_update_client_image_v2",
      params: { image_objects: [{ image_data: file.dataUrl, image_type: 6, name: "card.png" }] },
      rid: "SEND_VERIFICATION",
    },
  ]);
  backend.refuse("SEND_VERIFICATION", "1", "too dark");
  send();
  // An answer alone isn't success: the result has to read as 0. "Ok" doesn't, and since it brings
  // no error text, the general error is shown.
  backend.answer("SEND_VERIFICATION", { result: "Ok" });
  send();
  // A reconnect leaves the outcome unknown, so the player is told that, and `onTaken` stays
  // uncalled, which lets the page keep the file.
  backend.reconnect();
  expect([alerts(), onTaken.mock.calls.length, documents.uploading]).toEqual([
    ["too dark", "CORVEX_ERRORS.DEFAULT", "VERIFICATION.UNKNOWN"],
    0,
    undefined,
  ]);
  send();
  backend.answer("SEND_VERIFICATION", { result: 0 });
  expect([alerts().at(-1), onTaken.mock.calls.length]).toEqual(["VERIFICATION.OK_TITLE", 1]);
  verification.dispose();
});

test("loads the large list only while a page shows it, and frees its pictures afterwards", () => {
  const { verification, documents } = open();
  const countRequests = () => backend.takeSent().length;
  player.load({ active_step_state: 7 });
  expect(countRequests()).toBe(0);
  const dispose = documents.watchDocuments();
  backend.answer("GET_VERIFICATIONS_INFO", { data: [] });
  expect(countRequests()).toBe(1);
  player.load({ active_step_state: 7 });
  backend.answer("GET_VERIFICATIONS_INFO", { data: [] });
  expect(countRequests()).toBe(1);
  // The verified flag is part of the review's state, as are the step and its state, so this
  // reloads the list. The balance below isn't.
  player.change({ is_verified: true });
  expect(countRequests()).toBe(1);
  player.change({ balance: 3 });
  expect(countRequests()).toBe(0);
  const answer = () =>
    backend.answer("GET_VERIFICATIONS_INFO", { data: [{ Id: 1, ImageData: "AA" }] });
  answer();
  // Leaves a request running, so that closing the page has one to cancel. Its answer comes after
  // the disposal and must not bring the picture back.
  documents.list.load();
  dispose();
  answer();
  expect(documents.list.value).toMatchObject([{ id: 1, imageData: undefined }]);
  verification.dispose();
});

test("a review reloads the pictures one request at a time, and not once all documents are accepted", () => {
  const { verification, documents } = open();
  const countRequests = () => backend.takeSent().length;
  const answer = (Status: number) =>
    backend.answer("GET_VERIFICATIONS_INFO", { data: [{ Id: 1, Status }] });
  // Both views share one watch, so one request starts. The three profile changes below arrive
  // while it runs, and the list waits for its answer before it loads again.
  const disposers = [documents.watchDocuments(), documents.watchDocuments()];
  player.load({ active_step_state: 6 });
  player.change({ active_step_state: 7 });
  player.change({ active_step_state: 10, is_verified: true });
  expect(countRequests()).toBe(1);
  // The answer may have been written before the review ended.
  answer(4);
  expect(countRequests()).toBe(1);
  // Status 2 is "verified". As the player is verified too, the review counts as over, and the step
  // change below triggers nothing.
  answer(2);
  player.change({ active_step: 46, active_step_state: 5 });
  expect(countRequests()).toBe(0);
  // The player has to verify their identity again, although the document was accepted.
  player.change({ is_verified: false });
  expect(countRequests()).toBe(1);
  answer(3);

  // The list is requested before the document is sent, so it lacks the document and has to load again.
  documents.list.load();
  documents.setSelectedDocument(identityCard);
  documents.uploadDocument(file, () => undefined);
  backend.answer("SEND_VERIFICATION", { result: 0 });
  // One is the list's request, the other the upload. The upload's success marks the list as stale,
  // but the reload waits until the running request is answered.
  expect(countRequests()).toBe(2);
  answer(2);
  expect(countRequests()).toBe(1);
  for (const dispose of disposers) dispose();
  verification.dispose();
});

test("nothing of one player is there for the next", () => {
  const { verification, documents } = open();
  player.load();
  documents.setSelectedDocument(identityCard);
  documents.setSelectedCountry({ value: "GB", label: "" });
  documents.list.load();
  backend.answer("GET_VERIFICATIONS_INFO", { data: [{ Id: 1 }] });
  documents.uploadDocument(file, () => undefined);
  // Logging out disposes of the running upload, so the success that follows causes no alert.
  player.forget();
  backend.answer("SEND_VERIFICATION", { result: 0 });
  const { list, selectedDocument, selectedCountry, uploading } = documents;
  expect([list.value, selectedDocument, selectedCountry, uploading, alerts()]).toEqual([
    [],
    undefined,
    undefined,
    undefined,
    [],
  ]);
  verification.dispose();
});

test("a British player's document is sent with its country, and once", () => {
  const { verification, documents } = open();
  documents.setSelectedDocument({ value: 3, label: "" });
  documents.uploadTruNarrativeDocument(file, () => undefined);
  expect(backend.takeSent()).toEqual([]);
  documents.setSelectedCountry({ value: "GB", label: "" });
  documents.uploadTruNarrativeDocument(file, () => undefined);
  expect(backend.takeSent().map(({ params }) => params)).toEqual([
    {
      doc_country: "GB",
      doc_tag: "FRONT",
      image_info: { image_data: file.dataUrl, image_type: 3, name: "card.png" },
    },
  ]);
  backend.refuse("SEND_TRUNARRATIVE", "1", "too dark");
  expect([documents.uploading, alerts()]).toEqual([undefined, ["too dark"]]);
  verification.dispose();
});

test("where the law requires certain documents, each has a slot that says what can be done", () => {
  setCurrentFlavor("ivrandelo");
  const { verification, documents } = open();
  documents.list.load();
  const slots = (details: JsonObject) => {
    backend.answer("GET_CLIENT_LEGIGAME_UPLOADED_IMAGES", { details });
    return documents.list.value;
  };
  // The address slot's id is 0, which means no document, so its status is ignored. The bank slot's
  // 12 is unknown and reads as "none", which still counts as sent. Neither sent document has a
  // date, so the higher id goes first: 5 before 4.
  const found = slots({
    IdDoc: { Id: 4, VerifyStatus: 4, ProcessState: 5 },
    AddressDoc: { Id: 0, VerifyStatus: 0 },
    BankDoc: { Id: 5, VerifyStatus: 12, ProcessState: 9, VerificationState: 10 },
  });
  expect(found.map((slot) => [slot.kind, slot.verifyStatus, slot.processState])).toEqual([
    ["idDoc", "unacceptable", "waitingClient"],
    ["addressDoc", undefined, "unknown"],
    ["bankDoc", "none", "unknown"],
  ]);
  expect(listSentDocuments(found).map(({ kind }) => kind)).toEqual(["bankDoc", "idDoc"]);

  const uses = (profile: JsonObject) => {
    player.load(profile);
    return documents.list.value.map((slot) => findSlotUse(slot, player.profile));
  };
  expect(uses({})).toEqual(["open", "open", "closed"]);
  documents.list.load();
  slots({});
  expect(uses({})).toEqual(["open", "open", "noIban"]);
  expect(uses({ is_verified: true, iban: "FR76" })).toEqual(["closed", "closed", "open"]);

  backend.takeSent();
  // The kind decides the image type here, 1 for an address document, so no type has to be
  // selected. The picture goes out without its data header.
  documents.uploadFranceDocument(file, "addressDoc", () => undefined);
  expect(backend.takeSent().map(({ params }) => params)).toEqual([
    { doc: [{ image_data: "AAAA", image_type: 1, name: "card.png" }] },
  ]);
  backend.answer("SEND_VERIFICATION_FRANCE", { result: 0 });
  verification.dispose();
});
