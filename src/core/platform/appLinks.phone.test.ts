/*
 * Checks `watchAppLinks` against a mocked `Linking`, in both orders: the starting link before a
 * later one, and after it. The tests play the system's part by calling the listener that was
 * registered last.
 */
import { expect, jest, test } from "@jest/globals";
import { waitFor } from "@testing-library/react-native/pure";
import { type EmitterSubscription, Linking } from "react-native";
import { watchAppLinks } from "./appLinks";

const phone = jest.mocked(Linking);

test("reports each link once, also the one that started the app", async () => {
  phone.getInitialURL.mockResolvedValueOnce("dud://app/live/");
  const links: string[] = [];
  const subscription = { remove: jest.fn() } as unknown as EmitterSubscription;
  phone.addEventListener.mockReturnValueOnce(subscription);
  const dispose = watchAppLinks((link) => links.push(link));
  await waitFor(() => expect(links).toEqual(["dud://app/live/"]));
  const [, tell] = phone.addEventListener.mock.lastCall!;
  tell({ url: "dud://app/results/" });
  expect(links.slice(1)).toEqual(["dud://app/results/"]);
  dispose();
  expect(subscription.remove).toHaveBeenCalled();
});

test("drops the link that started the app if a later one arrives first", async () => {
  const links: string[] = [];
  // Kept in a variable to await it below: `watchAppLinks` attached its own callback first, so that
  // has run before the check. Otherwise the test would pass without the starting link having
  // arrived.
  const first = Promise.resolve("dud://app/live/");
  phone.getInitialURL.mockReturnValueOnce(first);
  watchAppLinks((link) => links.push(link));
  const [, tell] = phone.addEventListener.mock.lastCall!;
  tell({ url: "dud://app/results/" });
  await first;
  expect(links).toEqual(["dud://app/results/"]);
});
