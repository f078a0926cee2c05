/*
 * Draws the selected stream as a small draggable video, with a tap that leads back to its game.
 * The shared `PartnerStreamsController` decides whether there is anything to show, and the stop
 * button and the channel selector change that controller instead of local state. Only the position
 * lives here: a drag updates an offset, which is limited on each render and turned into a style.
 * The player is a component of its own inside `SafeAreaProvider`, because it reads the insets.
 */
import { useEffect, useMemo, useRef, useState } from "react";
import { PanResponder, StyleSheet, useWindowDimensions, View } from "react-native";
import { SafeAreaProvider, useSafeAreaInsets } from "react-native-safe-area-context";
import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";
import { useTopPage } from "@/core/navigation/useTopPage";
import { useIsRightToLeft } from "@/core/platform/useIsRightToLeft";
import { useController } from "@/core/state/useController";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import type { BroadcastSource } from "../BroadcastSource";
import { PartnerStreamsController } from "../PartnerStreamsController";
import { BroadcastChannelSelector } from "./BroadcastChannelSelector";
import { StopButton } from "./StopButton";
import { StreamPlayerView } from "./StreamPlayerView";

const playerWidth = 175;

/** Heights of the app bar, and of the main tabs with the slip's bar. */
const [topBar, bottomBars] = [48, 112];

/** Picture in picture: the playing stream as a small video over all pages but that of its game. */
export function BroadcastWidget() {
  const streams = useController(PartnerStreamsController);
  const selected = useController(PartnerStreamsController, ({ selected }) => selected);
  const isLoggedIn = useController(UserSessionController, ({ isLoggedIn }) => isLoggedIn);
  const top = useTopPage()?.params;
  // `selected` is a dependency too, so a stream for players only that gets selected while nobody
  // is logged in is dropped as well, not just one that was playing at the logout.
  useEffect(() => {
    if (!isLoggedIn && selected) streams.dropGuestStreams();
  }, [streams, isLoggedIn, selected]);
  if (!selected || !streams.hasPlayableStream || (top && isPageOf(selected, top))) return null;
  return (
    <SafeAreaProvider pointerEvents="box-none" style={styles.layer}>
      <FloatingPlayer streams={streams} selected={selected} />
    </SafeAreaProvider>
  );
}

/**
 * The name is checked first, since the arguments are only read as those of a game page after that.
 */
const isPageOf = (
  { gameId }: BroadcastSource,
  page: { readonly name: string; readonly arguments?: unknown },
) => page.name === "GamePage" && (page.arguments as { gameId: number }).gameId === gameId;

interface PlayerProps {
  readonly streams: PartnerStreamsController;
  readonly selected: BroadcastSource;
}

function FloatingPlayer({ streams, selected }: PlayerProps) {
  const { sources } = streams;
  const { panHandlers, place, onLayout } = useDraggedPlace();
  return (
    <View testID="BroadcastWidget" onLayout={onLayout} style={[styles.player, place]}>
      {sources.length > 1 && (
        <BroadcastChannelSelector
          sources={sources}
          selected={selected}
          onChange={(source) => streams.select(source)}
        />
      )}
      <View style={styles.picture}>
        <StreamPlayerView key={selected.url} url={selected.url} />
        {/* Above the provider's page, which would swallow the touches that drag the video. */}
        <View {...panHandlers} style={StyleSheet.absoluteFill}>
          <CustomTapArea
            label={translate("BROADCAST.BACK_TO_GAME")}
            dimsOnPress={false}
            onTap={() => openPage("GamePage", { gameId: selected.gameId })}
            style={StyleSheet.absoluteFill}
          />
        </View>
        <StopButton />
      </View>
    </View>
  );
}

/** The position to which the video was dragged. Limited to the area between the bars. */
function useDraggedPlace() {
  const { width, height } = useWindowDimensions();
  const insets = useSafeAreaInsets();
  // Positions count from the end edge, which is on the left in a right-to-left layout, so
  // horizontal movement changes its sign there.
  const toEnd = useIsRightToLeft() ? -1 : 1;
  // Just the 16:9 picture at first, about 98 for a width of 175. `onLayout` then reports the real
  // height, which is larger when the channel selector is shown.
  const [playerHeight, setPlayerHeight] = useState((playerWidth * 9) / 16);
  const [offset, setOffset] = useState({ end: 8, bottom: 8 });
  // The largest distances from the end edge and from the top of the bottom bars. With a height of
  // 800, insets of 40 and 20 and a player of 98, `bottom` may be 800 - 40 - 48 - 98 - 112 - 20 =
  // 482.
  const max = {
    end: width - playerWidth,
    bottom: height - insets.top - topBar - playerHeight - bottomBars - insets.bottom,
  };
  // Limited again, since the screen may have been rotated.
  const shown = { end: clamp(offset.end, max.end), bottom: clamp(offset.bottom, max.bottom) };
  // The pan responder is created once and would otherwise see the values of the first render
  // forever. The effect below has no dependency list, so it refreshes them after each render.
  const latest = useRef({ shown, toEnd });
  useEffect(() => {
    latest.current = { shown, toEnd };
  });
  // One responder for the component's whole life: `from` has to survive the renders that a drag
  // causes by itself.
  const responder = useMemo(() => {
    let from = { end: 0, bottom: 0 };
    return PanResponder.create({
      // Shorter movements remain taps on the area below: 3 across and 2 down make 3.6, while 3 and
      // 3 make 4.2 and start a drag.
      onMoveShouldSetPanResponder: (_, { dx, dy }) => Math.hypot(dx, dy) > 4,
      // Starts from the visible place, not from `offset`, which may lie far outside: dragging 2000
      // to the right from 8 leaves an offset of -1992. Starting there, the next drag back would
      // seem to do nothing at first.
      onPanResponderGrant: () => {
        from = latest.current.shown;
      },
      // `end` and `bottom` grow towards the start and the top, against `dx` and `dy`. From 8 and
      // 8, a move of -50 and -50 gives 58 and 58.
      onPanResponderMove: (_, { dx, dy }) =>
        setOffset({ end: from.end - dx * latest.current.toEnd, bottom: from.bottom - dy }),
    });
  }, []);
  // `shown.bottom` counts from above the bars, so their height and the inset are added back: 0 is
  // drawn at 112 without an inset.
  return {
    panHandlers: responder.panHandlers,
    place: { end: shown.end, bottom: shown.bottom + bottomBars + insets.bottom },
    onLayout: (event: { nativeEvent: { layout: { height: number } } }) =>
      setPlayerHeight(event.nativeEvent.layout.height),
  };
}

/**
 * Zero wins over a negative `max`, so in a window too small for the player it stays at the end
 * edge and just above the bars.
 */
const clamp = (value: number, max: number) => Math.max(0, Math.min(value, max));

const styles = StyleSheet.create({
  // `pointerEvents` is a style here, since browsers ignore the prop. Touches outside the video go to the
  // page below.
  layer: { ...StyleSheet.absoluteFill, pointerEvents: "box-none" },
  player: { position: "absolute", width: playerWidth, gap: 4 },
  picture: { aspectRatio: 16 / 9, borderRadius: 5, overflow: "hidden" },
});
