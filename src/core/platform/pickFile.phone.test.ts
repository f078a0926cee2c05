/*
 * Checks what name the app reads for a picked file, and whether `forget` deletes it. The camera
 * and the file picker are faked, so each test only supplies an address. Copies made for the app
 * are deleted, while a document that Android merely points to is left alone.
 */
import { expect, jest, test } from "@jest/globals";
import { File } from "expo-file-system";
import { launchCameraAsync } from "expo-image-picker";
import { Platform } from "react-native";
import { pickFile } from "./pickFile";

const mockDelete = jest.fn();

jest.mock("expo-image-picker");
// Every fake file claims to be a PDF, which is where the ending of "31.pdf" comes from. Deleting
// one only records its address.
jest.mock("expo-file-system", () => ({
  File: class {
    static pickFileAsync = jest.fn();
    readonly type = "application/pdf";
    readonly uri: string;
    constructor(uri: string) {
      this.uri = uri;
    }
    delete = () => mockDelete(this.uri);
  },
}));

/**
 * Picks this file and calls `forget`. Returns the name that the app reads, and how many files were
 * deleted.
 */
async function pick(source: "camera" | "files", uri: string) {
  // Both pickers get an answer, though `source` decides which one is used.
  jest.mocked(launchCameraAsync).mockResolvedValue({ assets: [{ uri }] } as never);
  jest.mocked(File.pickFileAsync).mockResolvedValue({ result: new File(uri) } as never);
  const file = await pickFile(source, ["jpg", "pdf"]);
  file?.forget();
  // A refused file has no name and nothing to forget, which gives undefined and 0.
  return [file?.name, mockDelete.mock.calls.length];
}

test("the copy of a photo is deleted", async () => {
  expect(await pick("camera", "file:///cache/ImagePicker/a.jpg")).toEqual(["a.jpg", 1]);
});

test("a chosen file stays where it is, and none of the app's own can be chosen", async () => {
  if (Platform.OS === "ios") {
    // iPhones hand over a copy.
    expect(await pick("files", "file:///tmp/Inbox/my%20scan.pdf")).toEqual(["my scan.pdf", 1]);
    return;
  }
  // From here on the addresses are Android's. The name is the last part of the decoded id:
  // "raw:/Download/a.pdf" gives "a.pdf", and "msf:31" gives "31" plus an ending.
  const documents = "content://documents/document";
  expect(await pick("files", `${documents}/msf%3A31`)).toEqual(["31.pdf", 0]);
  expect(await pick("files", `${documents}/raw%3A%2FDownload%2Fa.pdf`)).toEqual(["a.pdf", 0]);
  // Decoded, this is a path below /data/data, where Android keeps apps' private files, so it's
  // refused even as a content address.
  expect(await pick("files", "content://x/%2Fdata%2Fdata%2Fapp%2Fa.pdf")).toEqual([undefined, 0]);
  expect(await pick("files", "file:///data/user/0/app/a.pdf")).toEqual([undefined, 0]);
});
