/*
 * Runs the sharing of files against an in-memory file system, where a map from address to content
 * replaces the disk.
 */
import { expect, jest, test } from "@jest/globals";
import { shareAsync } from "expo-sharing";
import { deleteSharedFiles, shareFile } from "./sharedFiles";

/**
 * Jest lifts the mocks above the imports and lets their factories use outer variables only if the
 * names begin with "mock".
 */
const mockFiles = new Map<string, string>();

jest.mock("expo-sharing", () => ({ shareAsync: jest.fn() }));
jest.mock("expo-file-system", () => ({
  Paths: { cache: "file:///cache" },
  Directory: class {
    readonly uri: string;
    constructor(...parts: readonly string[]) {
      this.uri = parts.join("/");
    }
    /**
     * The folder exists while it has files, so the second deletion below finds none and skips
     * delete().
     */
    get exists() {
      return mockFiles.size > 0;
    }
    delete = () => mockFiles.clear();
  },
  File: class {
    readonly uri: string;
    constructor(folder: { readonly uri: string }, name: string) {
      this.uri = `${folder.uri}/${name}`;
    }
    create = () => undefined;
    /**
     * Stores the encoding with the text, so that the test sees both.
     */
    write = (text: string, { encoding }: { readonly encoding: string }) =>
      mockFiles.set(this.uri, `${encoding} ${text}`);
  },
}));

test("a shared file lies in a folder of its own, whatever it's called, until that is deleted", async () => {
  await shareFile("../../app.db", "AAAA");
  expect([...mockFiles]).toEqual([["file:///cache/shared/app.db", "base64 AAAA"]]);
  expect(jest.mocked(shareAsync).mock.calls).toEqual([["file:///cache/shared/app.db"]]);
  deleteSharedFiles();
  deleteSharedFiles();
  expect(mockFiles.size).toBe(0);
});
