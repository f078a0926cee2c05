/*
 * Runs the deletion against a folder faked by a set of names, so a deleted file shows as a missing
 * name.
 */
import { expect, jest, test } from "@jest/globals";
import { deletePagePhotos } from "./browsingData";

/**
 * The last two names contain `image` but don't start with `image-`, so they must stay.
 */
const mockFiles = new Set(["image-81.jpg", "video-7.mp4", "my-image-1.jpg", "images"]);

jest.mock("expo", () => ({ requireNativeModule: () => ({ photoFolder: "file:///files" }) }));
jest.mock("expo-file-system", () => ({
  Directory: class {
    list = () => [...mockFiles].map((name) => ({ name, delete: () => mockFiles.delete(name) }));
  },
}));

test("of the app's files, only what the camera took for web pages is deleted", () => {
  deletePagePhotos();
  expect([...mockFiles]).toEqual(["my-image-1.jpg", "images"]);
});
