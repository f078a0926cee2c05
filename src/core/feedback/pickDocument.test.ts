/*
 * Runs the whole way from the choice of a source to the data URL or the alert, with a faked file.
 */
import { afterEach, expect, test, vi } from "vitest";
import * as files from "@/core/platform/pickFile";
import { watchPages } from "~tests/watchPages";
import { alertQueue } from "./AlertQueue";
import { pickDocument } from "./pickDocument";

/**
 * 10 * 1024 * 1024 bytes, the largest size that is still accepted; one byte more is refused.
 */
const max = 10_485_760;

afterEach(() => vi.restoreAllMocks());

test.each([
  ["scan.pdf", max, "data:application/pdf;base64,AAAA", undefined],
  ["my.photo.JPG", 9, "data:image/jpg;base64,AAAA", undefined],
  ["scan.pdf", max + 1, undefined, "FILE_SIZE_ERROR"],
  ["scan.heic", 9, undefined, "FILE_EXTENSION_ERROR"],
  ["broken.pdf", 9, undefined, "FILE_ERROR"],
])("%s of %i bytes: %s, and no copy is left", async (name, size, dataUrl, error) => {
  const forget = vi.fn();
  const readBase64 = async () => {
    if (name === "broken.pdf") throw new Error("can't be read");
    return "AAAA";
  };
  vi.spyOn(files, "pickFile").mockResolvedValue({ name, size, readBase64, forget });
  const pages = watchPages();
  const picked = pickDocument(["jpg", "pdf"]);
  // Place 2 in the list of sources is "files", so the camera's silent return without a file isn't
  // involved.
  await pages.close(2);
  expect((await picked)?.dataUrl).toBe(dataUrl);
  expect(alertQueue.alerts.map(({ title }) => title)).toEqual(
    error ? [`COMPONENTS.FILE_PICKER.${error}`] : [],
  );
  // Holds for the broken file too: the copy is deleted in a `finally`, after the read has thrown.
  expect(forget).toHaveBeenCalledOnce();
});
