/*
 * Puts tabs for forecast and tricast bets beside a game's markets if the game offers either.
 * `RaceTabs` watches the two flags and, with both off, hands `top` straight to `children`.
 * Otherwise `OfferedTabs` keeps the chosen tab and draws the markets or a `ForecastPicker`,
 * passing on `top` with the tabs added. Both forecast controllers listen to the page for as long
 * as the tabs are mounted, whichever one is selected.
 */
import { type ReactNode, useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { useNotifier } from "@/core/state/useNotifier";
import { RacingForecastController } from "@/features/betslip/builder/forecast/RacingForecastController";
import {
  forecastProviders,
  type RacingForecastKind,
} from "@/features/betslip/builder/forecast/racingForecast";
import type { GameSubscriptionController } from "@/features/sport/event/GameSubscriptionController";
import { SegmentedControl } from "@/ui_kit/choices/SegmentedControl";
import { ForecastPicker } from "./ForecastPicker";

interface Props {
  readonly page: GameSubscriptionController;
  /** What stands above the tabs. */
  readonly top: ReactNode;
  /** Draws the markets below what it's given. */
  readonly children: (top: ReactNode) => ReactNode;
}

const titles: Readonly<Record<RacingForecastKind, string>> = {
  forecast: "SPORT.GAME.MARKETS.FORECAST.TITLE",
  tricast: "SPORT.GAME.MARKETS.TRICAST.TITLE",
};

/** A game's markets. Of a race that takes such bets, players can also tell the order of the first. */
export function RaceTabs(props: Props) {
  const hasForecast = useNotifier(props.page, ({ game }) => game?.fields.isForecastAvailable);
  const hasTricast = useNotifier(props.page, ({ game }) => game?.fields.isTricastAvailable);
  // The hooks of `OfferedTabs` run only beyond this point. Once both flags go off it unmounts,
  // which resets the chosen tab and makes the controllers forget the race.
  if (!hasForecast && !hasTricast) return props.children(props.top);
  const kinds = (["forecast", "tricast"] as const).filter((kind) =>
    kind === "forecast" ? hasForecast : hasTricast,
  );
  return <OfferedTabs {...props} kinds={kinds} />;
}

interface OfferedProps extends Props {
  readonly kinds: readonly RacingForecastKind[];
}

function OfferedTabs({ page, top, children, kinds }: OfferedProps) {
  const [tab, setTab] = useState<"markets" | RacingForecastKind>("markets");
  useRunners(page, "forecast");
  useRunners(page, "tricast");
  // A chosen kind counts only while it's offered. If `tab` is "tricast" and `kinds` shrinks to
  // "forecast", this is undefined and the markets show; `tab` itself is kept, so tricast is
  // selected again if it returns.
  const kind = kinds.find((kind) => kind === tab);
  const markets = { value: "markets", label: translate("GAME_VIEW.MARKETS.HEADER") } as const;
  const tabs = kinds.map((kind) => ({ value: kind, label: translate(titles[kind]) }));
  const topWithTabs = (
    <>
      {top}
      <View style={styles.tabs}>
        <SegmentedControl
          segments={[markets, ...tabs]}
          selected={kind ?? "markets"}
          onChanged={setTab}
        />
      </View>
    </>
  );
  if (!kind) return children(topWithTabs);
  // The key gives each kind a picker of its own, so no state is carried from forecast to tricast.
  return <ForecastPicker key={kind} page={page} kind={kind} top={topWithTabs} />;
}

/** Tells who still runs, until the player leaves the race. */
function useRunners(page: GameSubscriptionController, kind: RacingForecastKind) {
  const forecast = useController(RacingForecastController, forecastProviders[kind]);
  // Cleanup ends the listener before `forget`, so that no later notice can make the controller
  // follow the race again.
  useEffect(() => {
    const end = page.addListener(() => page.game && forecast.follow(page.game));
    return () => {
      end();
      forecast.forget(page.gameId);
    };
  }, [page, forecast]);
}

const styles = StyleSheet.create({ tabs: { padding: 8 } });
