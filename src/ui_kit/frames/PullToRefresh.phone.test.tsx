/*
 * Checks the phone's PullToRefresh through the props that it hands to RefreshControl. A small List
 * owns the refreshing flag; the test changes it from outside, as a background refresh would, or
 * calls the control's onRefresh, as a pull would.
 */
import { afterEach, expect, test } from "@jest/globals";
import { act, cleanup, render } from "@testing-library/react-native/pure";
import { type Component, useState } from "react";
import { RefreshControl, type RefreshControlProps } from "react-native";
import { PullToRefresh } from "./PullToRefresh";

afterEach(cleanup);

test("the spinner shows after a pull, not on background refreshes", async () => {
  let setRefreshing = (_: boolean) => {};
  function List() {
    const [isRefreshing, set] = useState(true);
    setRefreshing = set;
    return <PullToRefresh isRefreshing={isRefreshing} onRefresh={() => set(true)} />;
  }
  // The mock of RefreshControl keeps its latest instance here. Its props are read anew on each
  // call, because a render replaces them.
  const control = () =>
    (RefreshControl as unknown as { latestRef: Component<RefreshControlProps> }).latestRef.props;
  await render(<List />);
  expect(control().refreshing).toBe(false);
  await act(() => setRefreshing(false));
  await act(() => control().onRefresh?.());
  expect(control().refreshing).toBe(true);
  // The end of the refresh also clears the memory of the pull, so the next refresh counts as a
  // background one.
  await act(() => setRefreshing(false));
  await act(() => setRefreshing(true));
  expect(control().refreshing).toBe(false);
});
