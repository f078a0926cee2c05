import { jest } from "@jest/globals";
import { createElement, useEffect } from "react";

export const RiveRuntime = { initialize: jest.fn(async () => undefined) };

export const useRiveFile = (file: ArrayBuffer) => ({ riveFile: file });

/** The native view, once it shows its first picture. */
export const view = { awaitViewReady: async () => true, pause: jest.fn() };

interface Props {
  readonly hybridRef: { readonly f: (ref: typeof view) => void };
}

/** Plays nothing. Tests find its props. */
export function RiveView({ hybridRef, ...props }: Props) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: the native view tells of itself once.
  useEffect(() => void hybridRef.f(view), []);
  return createElement("RiveView", props);
}
