import { useContext } from "react";
import { ScrollView, StyleSheet } from "react-native";
import { SafeAreaInsetsContext } from "react-native-safe-area-context";
import { translate } from "@/core/localization/translate";
import { AppBarAccountArea } from "@/features/balance/components/AppBarAccountArea";
import { CmsBannerCarousel } from "@/features/content/banners/components/CmsBannerCarousel";
import { useBanners } from "@/features/content/components/useBanners";
import { CmsMenuButtons } from "@/features/quick_links/components/CmsMenuButtons";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { usePageFrame } from "@/page_frame/PageFrame";
import { useFabInset } from "@/ui_kit/frames/FabFrame";
import { GamesPageState } from "../components/buttons/GamesPageState";

/**
 * The games beside sport and casino, such as poker and TV games, as the site's editors have arranged
 * them.
 */
export function GamesPage() {
  const insets = useContext(SafeAreaInsetsContext);
  const fabInset = useFabInset();
  const isTab = usePageFrame().kind === "tab";
  const poker = useBanners("poker");
  const tvGames = useBanners("tvGames");
  const games = useBanners("games");
  const esport = useBanners("eSport");
  const banners = [...poker, ...tvGames, ...games, ...esport];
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
        <CmsBannerCarousel banners={banners} placement="games" />
        <CmsMenuButtons
          placement="games"
          empty={banners.length === 0 ? <GamesPageState /> : undefined}
        />
      </ScrollView>
    </>
  );
}

const styles = StyleSheet.create({ content: { flexGrow: 1 } });
