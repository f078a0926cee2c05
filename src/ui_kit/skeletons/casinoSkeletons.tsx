/*
 * Draws placeholders for casino pages, sections and cards. Blocks of fixed height form tiles and
 * rows, `repeat` stacks the rows, and a `SkeletonPage` or `ShimmerGroup` around them supplies one
 * shared highlight and the clipping. The components take no props and load nothing: the column
 * count follows the screen width, and the random chip widths are the one piece of state.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { useIsNarrowScreen } from "../frames/useIsNarrowScreen";
import { ShimmerGroup } from "../states/ShimmerGroup";
import { SkeletonBlock } from "../states/SkeletonBlock";
import { Row, repeat, SkeletonGrid, SkeletonPage } from "./skeletonParts";

/** A casino game with its picture and name. */
export function GameTileSkeleton() {
  // Picture, gap and name take 128 + 8 + 12 = 148 of the tile's fixed 160, which leaves 12 free
  // below the name.
  return (
    <View style={styles.tile}>
      <SkeletonBlock height={128} radius={5} />
      <SkeletonBlock width="60%" height={12} radius={3} />
    </View>
  );
}

/** A row of casino games. */
export function GameTileRow() {
  const columns = useIsNarrowScreen() ? 2 : 4;
  return (
    <Row style={styles.inset}>
      {repeat(columns, () => (
        <GameTileSkeleton />
      ))}
    </Row>
  );
}

/**
 * Both pictures have `flex: 1`, so they split the row's width equally whatever the screen size.
 */
function PictureRow() {
  return (
    <Row style={styles.inset}>
      {repeat(2, () => (
        <SkeletonBlock height={128} radius={10} style={styles.share} />
      ))}
    </Row>
  );
}

export function SearchBarSkeleton() {
  return <SkeletonBlock height={40} radius={5} style={styles.besideEdges} />;
}

export function ChipsRowSkeleton() {
  // The initializer function runs once per mount, so the chips keep their widths when the
  // component renders again. Widths go from 70 up to just below 120: a random 0.5 gives 95. They
  // also serve as keys.
  const [widths] = useState(() => Array.from({ length: 5 }, () => 70 + 50 * Math.random()));
  return (
    <Row style={[styles.inset, styles.chips]}>
      {widths.map((width) => (
        <SkeletonBlock key={width} width={width} height={32} radius={4} />
      ))}
    </Row>
  );
}

export function TvGamesSkeleton() {
  return (
    <SkeletonPage style={styles.top}>
      <ChipsRowSkeleton />
      <SearchBarSkeleton />
      {repeat(5, () => (
        <GameTileRow />
      ))}
    </SkeletonPage>
  );
}

export function GamesPageSkeleton() {
  // `GameRowsSkeleton` is a page of its own, but inside this group it becomes a plain view without
  // a second highlight. Its top padding of 8 adds to the page's gap of 8, so the rows start 16
  // below the search bar.
  return (
    <SkeletonPage style={styles.top}>
      <SearchBarSkeleton />
      <GameRowsSkeleton />
    </SkeletonPage>
  );
}

export function GameRowsSkeleton() {
  return (
    <SkeletonPage style={styles.top}>
      {repeat(5, () => (
        <GameTileRow />
      ))}
    </SkeletonPage>
  );
}

export function CasinoGridSkeleton() {
  // Eight rows need 8 × 128 + 7 × 8 = 1080 in height; what doesn't fit is clipped by the page.
  return (
    <SkeletonPage style={styles.top}>
      <SearchBarSkeleton />
      {repeat(8, () => (
        <PictureRow />
      ))}
    </SkeletonPage>
  );
}

export function VirtualSportsSkeleton() {
  return (
    <SkeletonPage style={styles.top}>
      <SkeletonBlock height={48} />
      {repeat(8, () => (
        <PictureRow />
      ))}
    </SkeletonPage>
  );
}

export function VirtualGamesSkeleton() {
  // The second block has no height: `flex: 1` lets it fill what the first one leaves of the page.
  return (
    <SkeletonPage style={styles.top}>
      <SkeletonBlock height={48} radius={4} />
      <SkeletonBlock radius={4} style={styles.share} />
    </SkeletonPage>
  );
}

export function HomeGamesSectionSkeleton() {
  // A `ShimmerGroup` instead of a `SkeletonPage`, because a section is as high as its rows, 128 +
  // 8 + 128 = 264, and must not stretch.
  return (
    <ShimmerGroup style={styles.section}>
      <PictureRow />
      <PictureRow />
    </ShimmerGroup>
  );
}

/** The games of a tournament. */
export function TournamentGamesGridSkeleton() {
  // Keep the count of 24 divisible by both values: 2 columns give 12 rows, 4 give 6.
  const columns = useIsNarrowScreen() ? 2 : 4;
  return (
    <ShimmerGroup>
      <SkeletonGrid columns={columns} count={24} aspectRatio={31 / 22} radius={4} />
    </ShimmerGroup>
  );
}

/** The content of a tournament's card. */
export function TournamentCardSkeleton() {
  return (
    <ShimmerGroup ground="surface" style={styles.card}>
      <SkeletonBlock height={128} style={styles.cardPicture} />
      <View style={styles.cardLines}>
        <SkeletonBlock width={108} height={16} radius={3} />
        <SkeletonBlock width={271} height={16} radius={3} />
        <SkeletonBlock width={271} height={16} radius={3} />
        <SkeletonBlock width={108} height={16} radius={3} />
        <SkeletonBlock width={271} height={16} radius={3} />
        <Row>
          <SkeletonBlock height={40} radius={5} style={styles.share} />
          <SkeletonBlock height={40} radius={5} style={styles.share} />
        </Row>
      </View>
    </ShimmerGroup>
  );
}

export function LobbyCarouselSkeleton() {
  // The tile style's height of 160 exceeds the carousel's 120, but picture, gap and name need just
  // 80 + 8 + 18 = 106, so nothing visible is cut off.
  const pictures = useIsNarrowScreen() ? 3 : 6;
  return (
    <ShimmerGroup style={styles.carousel}>
      {repeat(pictures, () => (
        <View style={styles.tile}>
          <SkeletonBlock height={80} radius={5} />
          <SkeletonBlock height={18} radius={5} />
        </View>
      ))}
    </ShimmerGroup>
  );
}

export function PokerPageSkeleton() {
  // Needs a parent with a height to fill. Outside a group, the block brings its own highlight.
  return <SkeletonBlock radius={4} style={styles.share} />;
}

/** Links that are only pictures. */
export function ImageLinkStripSkeleton() {
  return (
    <ShimmerGroup style={styles.section}>
      <SkeletonBlock height={16} radius={2} style={styles.besideEdges} />
      <Row style={styles.links}>
        {repeat(6, () => (
          <SkeletonBlock width={48} height={48} radius={4} />
        ))}
      </Row>
    </ShimmerGroup>
  );
}

const styles = StyleSheet.create({
  share: { flex: 1 },
  inset: { paddingHorizontal: 8 },
  besideEdges: { marginHorizontal: 8 },
  top: { paddingTop: 8 },
  section: { gap: 8 },
  tile: { flex: 1, height: 160, gap: 8 },
  chips: { height: 48 },
  card: { gap: 12 },
  cardPicture: { borderTopStartRadius: 10, borderTopEndRadius: 10 },
  cardLines: { gap: 12, paddingHorizontal: 8 },
  carousel: { height: 120, flexDirection: "row", gap: 8, paddingHorizontal: 4 },
  links: { height: 50, gap: 20, marginHorizontal: 10, marginBottom: 16 },
});
