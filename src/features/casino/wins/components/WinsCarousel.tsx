/*
 * Renders a WinList as a carousel with a counter above it, and with states for loading, emptiness
 * and failure. It follows the list's wins and its status separately; each win gets a key for the
 * Carousel, which reports its position back through `onChanged` to feed the counter.
 */
import { type ReactNode, useState } from "react";
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { useNotifier } from "@/core/state/useNotifier";
import { Carousel } from "@/ui_kit/carousel/Carousel";
import { repeat } from "@/ui_kit/skeletons/skeletonParts";
import { SectionContent } from "@/ui_kit/states/SectionContent";
import { ShimmerGroup } from "@/ui_kit/states/ShimmerGroup";
import { SkeletonBlock } from "@/ui_kit/states/SkeletonBlock";
import { AppText } from "@/ui_kit/text/AppText";
import type { CasinoWin } from "../CasinoWin";
import type { WinList } from "../WinList";
import { LastWinsCard, pictureSize, winHeight } from "./LastWinsCard";

interface Props {
  readonly list: WinList;
  readonly onRetry: () => void;
  /** Shown above the carousel, beside the counter such as "3/10". */
  readonly children?: ReactNode;
  readonly testID?: string;
}

const pause = 5100;

/**
 * A carousel of wins that moves by itself. Its height is the same while it's loading, empty or failed.
 */
export function WinsCarousel({ list, onRetry, children, testID }: Props) {
  const wins = useNotifier(list, ({ wins }) => wins);
  const status = useNotifier(list, ({ status }) => status);
  // Counts from zero, and the counter adds 1: index 2 of 10 wins reads "3/10".
  const [index, setIndex] = useState(0);
  // All names are needed beforehand, since a card's key depends on the names that come after it.
  const names = wins.map(nameOf);
  // In quick games a player may win the same amount twice in a second, so equal wins are numbered.
  const cards = wins.map((win, place) => {
    const name = names[place];
    // The number is how many equal names follow, so the last of them gets 0: names A, A, B give "A
    // 1", "A 0", "B 0". If another A arrives in front, it becomes "A 2" and the older cards keep
    // their keys. Counting from the front would shift them.
    return { win, key: `${name} ${names.filter((one, at) => at > place && one === name).length}` };
  });
  return (
    <View testID={testID}>
      <View style={styles.line}>
        <View style={styles.start}>{children}</View>
        {wins.length > 0 && (
          <AppText weight={600} maxFontSizeMultiplier={1.2}>
            {index + 1}
            <AppText weight={600} color="textSecondary">
              /{wins.length}
            </AppText>
          </AppText>
        )}
      </View>
      <View style={styles.wins}>
        <SectionContent
          status={status}
          isEmpty={wins.length === 0}
          skeleton={<WinsSkeleton />}
          emptyText={translate("CASINO.LAST_BIG_WIN.EMPTY")}
          errorText={translate("CASINO.LAST_BIG_WIN.ERROR")}
          onRetry={onRetry}
        >
          <Carousel
            items={cards}
            keyOf={({ key }) => key}
            renderItem={({ win }) => <LastWinsCard win={win} />}
            height={winHeight}
            cardWidth={pictureSize.width}
            pause={pause}
            onChanged={setIndex}
          />
        </SectionContent>
      </View>
    </View>
  );
}

/**
 * `join` turns the amount into text, so what counts is how it reads and not which object it is.
 */
const nameOf = ({ gameId, playerUserName, time, winAmount }: CasinoWin) =>
  [gameId, playerUserName, time, winAmount].join(" ");

/**
 * The four blocks take 480 in width: 4 × 112, three gaps of 8, and 8 at the start. A narrower
 * screen cuts off the rest.
 */
const WinsSkeleton = () => (
  <ShimmerGroup style={styles.skeleton}>
    {repeat(4, () => (
      <SkeletonBlock {...pictureSize} radius={5} />
    ))}
  </ShimmerGroup>
);

/**
 * `start` takes the free width even without children, which keeps the counter at the end of the
 * line.
 */
const styles = StyleSheet.create({
  line: { height: 48, flexDirection: "row", alignItems: "center", paddingEnd: 16 },
  start: { flex: 1 },
  wins: { height: winHeight },
  skeleton: { flexDirection: "row", gap: 8, paddingStart: 8, overflow: "hidden" },
});
