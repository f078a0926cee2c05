/*
 * Tells each new listener at once that the internet is reachable, and never calls it again.
 */
import { jest } from "@jest/globals";

type Listener = (state: { readonly isInternetReachable: boolean | null }) => void;

export const addEventListener = jest.fn((listener: Listener) => {
  listener({ isInternetReachable: true });
  return () => undefined;
});
