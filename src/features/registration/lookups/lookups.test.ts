/*
 * Tests both lookups against real forms, with the network and the backend replaced. The address
 * test answers its requests out of order, to show which answers count; the document test scans
 * several times in a row, to show what a later answer does to values from an earlier one.
 */
import { afterEach, expect, test, vi } from "vitest";
import type { JsonObject } from "@/core/backend/protocol";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { parseRegistrationForm } from "@/core/forms/parseRegistrationForm";
import { FakeBackend } from "~tests/FakeBackend";
import { AddressLookupController } from "./AddressLookupController";
import { DocumentScanController } from "./DocumentScanController";

/**
 * Makes one field for each key. "birth_date" becomes a date field, so the form can turn down text
 * that isn't a day.
 */
const openForm = (...keys: readonly string[]) =>
  parseRegistrationForm([
    {
      fields: keys.map((key) => [{ type: key === "birth_date" ? "date" : "string", keys: [key] }]),
    },
  ]);

/** One ms more, since requests leave with the next tick. */
const pass = (ms = 0) => vi.advanceTimersByTimeAsync(ms + 1);

// The replaced fetch is global and would otherwise still be there for the next test.
afterEach(() => vi.unstubAllGlobals());

test("a new search cancels the one before, and a choice fills in the rest", async () => {
  // Holds the pending requests, so the test decides when and in which order each is answered.
  const answers = new Map<string, (data: JsonObject, status?: number) => void>();
  vi.stubGlobal(
    "fetch",
    (url: string, { body }: RequestInit) =>
      new Promise((resolve) => {
        // A search is filed under its text, such as "12 High"; a request for details has no body
        // and is filed under its URL.
        const asked = body ? JSON.parse(String(body)).input : url;
        answers.set(asked, (data, status = 200) =>
          resolve(new Response(JSON.stringify(data), { status })),
        );
      }),
  );
  const lookup = new AddressLookupController(new FakeBackend());
  lookup.start();
  // The second entry has no prediction and is read as an empty text, hence the "" in the expected
  // lists.
  const found = (text: string) => ({
    suggestions: [{ placePrediction: { placeId: "a/b", text: { text } } }, {}],
  });
  const shown = () => lookup.suggestions.map(({ fullText }) => fullText);
  lookup.type("12");
  // The first request has left by now, so the next search has one to cancel.
  await pass(300);
  lookup.type("12 High");
  await pass(300);
  answers.get("12 High")?.(found("12 High Street"));
  await pass();
  // The answer to the older search arrives last and must not replace the newer list.
  answers.get("12")?.(found("12"));
  await pass();
  expect(shown()).toEqual(["12 High Street", ""]);
  lookup.type("");
  lookup.type("12 Hig");
  await pass(300);
  // A status other than 200 counts as a failed search, so the suggestions from before remain.
  answers.get("12 Hig")?.({}, 403);
  await pass();
  expect(shown()).toEqual(["12 High Street", ""]);

  const form = openForm("address", "city", "zip_code");
  // The details below contain no postal code, so this typed one has to survive the choice.
  form.find("zip_code")?.setValue("E1");
  const [first] = lookup.suggestions;
  if (first) lookup.choose(first, form);
  await pass();
  // The slash in the id "a/b" is encoded. The answer has neither a "locality" nor a long text, so
  // the city comes from the short text of "postal_town".
  answers.get("/v1/places/a%2Fb")?.({
    formattedAddress: "12 High Street, Lewes",
    addressComponents: [{ shortText: "Lewes", types: ["postal_town"] }],
  });
  await pass();
  expect([...form.collectValues().values()]).toEqual(["12 High Street, Lewes", "Lewes", "E1"]);
  expect(shown()).toEqual([]);
  lookup.dispose();
});

test("a scanned document fills in its values, and leaves the rest as typed", async () => {
  const backend = new FakeBackend();
  const scanner = new DocumentScanController(backend);
  const form = openForm("first_name", "last_name", "birth_date");
  const values = () =>
    ["first_name", "last_name", "birth_date"].map((key) => form.find(key)?.value);
  const file = { fileName: "scan.final.jpeg", dataUrl: "data:image/jpeg;base64,AAAA" };
  const read = (data: JsonObject) => {
    scanner.scan("2", file);
    backend.answer("FAST_REG_RECOGNIZE_IMAGE", data);
  };
  scanner.open(form);
  form.find("last_name")?.setValue("Kestrin");
  // The answer has no last name, so the typed "Kestrin" stays.
  read({ first_name: "Anna", birth_date: "1990-02-01" });
  expect(backend.takeSent()).toMatchObject([
    { params: { document_type: "2", file_format: "jpeg", file_name: "scan.final.jpeg" } },
  ]);
  expect(values()).toEqual(["Anna", "Kestrin", "1990-02-01"]);
  read({ birth_date: "soon" });
  // "Anna" came from the previous scan and goes, as the new answer has no first name, while the
  // typed last name stays. "soon" isn't a day, so the date is empty too.
  expect(values()).toEqual([undefined, "Kestrin", undefined]);

  scanner.scan("2", file);
  // The refusal's own text becomes the title of the alert, and the scanner is ready again.
  backend.refuse("FAST_REG_RECOGNIZE_IMAGE", "1", "too dark");
  expect([scanner.isReading, alertQueue.alerts[0]?.title]).toEqual([false, "too dark"]);
  scanner.dispose();
});
