/*
 * Takes an update package through writing, installing and deleting against a fake file system. The
 * fake keeps one array of bytes for all its files, so what one `File` object writes, the next one
 * finds.
 */
import { expect, jest, test } from "@jest/globals";
import { startActivityAsync } from "expo-intent-launcher";
import { updatePackage } from "./updatePackage";

/**
 * Jest lifts `jest.mock` above the imports, and lets its factory use outer variables only if their
 * names start with "mock".
 */
let mockContent: number[] = [];

jest.mock("expo-intent-launcher", () => ({ startActivityAsync: jest.fn() }));
jest.mock("expo-file-system", () => ({
  Paths: { document: "file:///documents" },
  File: class {
    readonly contentUri: string;
    constructor(folder: string, name: string) {
      this.contentUri = `${folder.replace("file:", "content:")}/${name}`;
    }
    get exists() {
      return mockContent.length > 0;
    }
    /**
     * Emptying here stands for overwriting: without it, the second round would leave [1, 2, 3, 5,
     * 6, 7].
     */
    create = () => this.delete();
    delete = () => {
      mockContent = [];
    };
    open = () => ({
      writeBytes: (bytes: Uint8Array) => mockContent.push(...bytes),
      close() {},
    });
  },
}));

test("a package replaces the last one, and the phone's installer may read it", async () => {
  for (const first of [1, 5]) {
    const file = updatePackage.begin();
    file.append(Uint8Array.of(first, first + 1));
    file.append(Uint8Array.of(first + 2));
    file.end();
  }
  // Two chunks, [5, 6] and [7], were appended in order.
  expect(mockContent).toEqual([5, 6, 7]);
  await updatePackage.install();
  expect(jest.mocked(startActivityAsync).mock.calls).toEqual([
    [
      "android.intent.action.VIEW",
      {
        data: "content:///documents/app.apk",
        type: "application/vnd.android.package-archive",
        flags: 1,
      },
    ],
  ]);
  updatePackage.delete();
  expect(mockContent).toEqual([]);
});
