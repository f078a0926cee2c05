/*
 * Checks that a reconnect empties the hook's list of failed pictures.
 */
import { act, renderHook } from "@testing-library/react";
import { expect, test } from "vitest";
import { reconnects } from "@/core/http/reconnects";
import { useFailedPictures } from "./useFailedPictures";

test("retries failed pictures after each reconnect", () => {
  const { result } = renderHook(useFailedPictures);
  // The second round proves that the hook listens again after the first reconnect has cleared its
  // list.
  for (const source of ["one", "other"]) {
    act(() => result.current.addFailed(source));
    expect(result.current.failed).toEqual([source]);
    act(() => reconnects.add());
    expect(result.current.failed).toEqual([]);
  }
});
