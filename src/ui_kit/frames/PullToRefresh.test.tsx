import { act, fireEvent, render, screen } from "@testing-library/react";
import { ScrollView, Text } from "react-native";
import { expect, test, vi } from "vitest";
import { PullToRefresh } from "./PullToRefresh";

test.each([
  ["far down", { x: 0, y: 150 }, 0, 1],
  ["a little", { x: 0, y: 40 }, 0, 0],
  ["across", { x: 150, y: 100 }, 0, 0],
  ["in the middle of the list", { x: 0, y: 150 }, 30, 0],
])("a finger that pulls %s", (_, way, scrolled, times) => {
  const refresh = vi.fn();
  render(
    <ScrollView
      testID="list"
      refreshControl={<PullToRefresh isRefreshing={false} onRefresh={refresh} />}
    >
      <Text>Bet</Text>
    </ScrollView>,
  );
  screen.getByTestId("list").scrollTop = scrolled;
  const bet = screen.getByText("Bet");
  const at = (clientX: number, clientY: number) => {
    const finger = { identifier: 0, clientX, clientY, target: bet };
    return { touches: [finger], changedTouches: [finger] };
  };
  fireEvent.touchStart(bet, at(0, 0));
  fireEvent.touchMove(bet, at(way.x / 2, way.y / 2));
  fireEvent.touchMove(bet, at(way.x, way.y));
  fireEvent.touchEnd(bet, { ...at(way.x, way.y), touches: [] });
  act(() => vi.advanceTimersByTime(1000));
  expect(refresh).toHaveBeenCalledTimes(times);
});
