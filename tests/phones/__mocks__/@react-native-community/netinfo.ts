import { jest } from "@jest/globals";

type Listener = (state: { readonly isInternetReachable: boolean | null }) => void;

const listeners = new Set<Listener>();

export const configure = jest.fn();

export const addEventListener = jest.fn((listener: Listener) => {
  listeners.add(listener);
  listener({ isInternetReachable: true });
  return () => listeners.delete(listener);
});

/** For tests: the phone goes offline, or is back. */
export function setReachable(isInternetReachable: boolean) {
  for (const listener of listeners) listener({ isInternetReachable });
}
