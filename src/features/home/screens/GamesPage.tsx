/*
 * Shows one carousel with the banners of four placements, and below it the buttons of the games
 * menu. A skeleton stands in while `useBannersWait` holds the page back. After that, the `key` of
 * `Games` and `useQuietEntry` together decide whether late banners appear at once or are held
 * back.
 */
import { useContext } from "react";
import { ScrollView, StyleSheet } from "react-native";
import { SafeAreaInsetsContext } from "react-native-safe-area-context";
import type { CmsBanner } from "@/core/content/CmsBanner";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { AppBarAccountArea } from "@/features/balance/components/AppBarAccountArea";
import { CmsBannerCarousel } from "@/features/content/banners/components/CmsBannerCarousel";
import { CmsMenuController } from "@/features/content/CmsMenuController";
import { useBanners } from "@/features/content/components/useBanners";
import { useBannersWait } from "@/features/content/components/useBannersWait";
import { useQuietEntry } from "@/features/notices/components/useQuietEntry";
import { itemCells } from "@/features/quick_links/components/menuCells";
import { SteadyButtons } from "@/features/quick_links/components/SectionButtons";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { usePageFrame } from "@/page_frame/PageFrame";
import { useFabInset } from "@/ui_kit/frames/FabFrame";
import { ButtonsSkeleton, GamesPageState } from "../components/buttons/GamesPageState";

/**
 * The games beside sport and casino, such as poker and TV games, as the site's editors have arranged
 * them.
 */
export function GamesPage() {
  const insets = useContext(SafeAreaInsetsContext);
  // A zero inset falls back to 16 in the padding below: with a bottom safe area of 34, the content
  // ends 50 above the edge.
  const fabInset = useFabInset();
  const isTab = usePageFrame().kind === "tab";
  const poker = useBanners("poker");
  const tvGames = useBanners("tvGames");
  const games = useBanners("games");
  const esport = useBanners("eSport");
  const banners = [...poker, ...tvGames, ...games, ...esport];
  const buttonBanners = useBanners("gamesPage");
  // An item counts only if it yields a cell. A menu without cells would otherwise hold late
  // banners back, though there's no button they could move.
  const hasMenu = useController(CmsMenuController, (menus) =>
    menus.itemsFor("games").some((item) => itemCells(item, "", "games", false).length > 0),
  );
  // Names the same five placements that are read above; one left out here wouldn't keep the
  // skeleton up.
  const isWaiting = useBannersWait("poker", "tvGames", "games", "eSport", "gamesPage");
  // Used in two keys: for `Games`, together with the banners, and for `SteadyButtons` alone, which
  // therefore begins anew when the first buttons come.
  const hasButtons = hasMenu || buttonBanners.length > 0;
  return (
    <>
      {!isTab && (
        <MainAppBar
          title={translate("TOP.GAMES_TITLE")}
          actions={<AppBarAccountArea kind="casino" />}
        />
      )}
      <ScrollView
        contentContainerStyle={[
          styles.content,
          { paddingBottom: (insets?.bottom ?? 0) + (fabInset || 16) },
        ]}
      >
        {isWaiting ? (
          <ButtonsSkeleton />
        ) : (
          // Begins anew with the first banners or buttons: until then, nothing is late.
          <Games key={`${hasButtons || banners.length > 0}`} {...{ banners, hasButtons }} />
        )}
      </ScrollView>
    </>
  );
}

/**
 * Passed on only while no banners are in; below a carousel, missing buttons leave no empty state.
 */
const nothing = <GamesPageState />;

interface GamesProps {
  readonly banners: readonly CmsBanner[];
  readonly hasButtons: boolean;
}

/**
 * Late banners would push the buttons away under the player's finger. They show once another page has
 * covered this one.
 */
function Games({ banners, hasButtons }: GamesProps) {
  // If buttons came first, the parent's key is already "true" and stays so when banners arrive, so
  // this hook lives on and holds them back. If there was nothing before, the key turns from
  // "false" to "true", and the new instance has its banners from the first render.
  const areIn = useQuietEntry(banners.length > 0, 0);
  return (
    <>
      {areIn && <CmsBannerCarousel banners={banners} placement="games" />}
      <SteadyButtons key={`${hasButtons}`} placement="games" empty={areIn ? undefined : nothing} />
    </>
  );
}

const styles = StyleSheet.create({ content: { flexGrow: 1 } });
