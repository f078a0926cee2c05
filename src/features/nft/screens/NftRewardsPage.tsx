/*
 * Frames the rewards with an app bar and puts them inside PlayersOnly. The page keeps no state:
 * place and isMerovane come from its arguments and go on to NftRewards. isMerovane also picks the
 * title and counts as false when left out.
 */
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import type { PageProps } from "@/core/navigation/PageProps";
import { PlayersOnly } from "@/features/auth/components/PlayersOnly";
import { AppBarAccountArea } from "@/features/balance/components/AppBarAccountArea";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { NftRewards } from "../components/NftRewards";

/** Where players exchange reward points for NFTs, or for shares in houses. */
export const NftRewardsPage = ({
  arguments: { place, isMerovane = false },
}: PageProps<"NftRewardsPage">) => (
  <View style={styles.page}>
    <MainAppBar
      title={translate(isMerovane ? "BONUSES.TABS.MEROVANE" : "BONUSES.TABS.NFT_REWARDS")}
      actions={<AppBarAccountArea kind="sport" showsLogin={false} />}
    />
    <PlayersOnly>
      <NftRewards place={place} isMerovane={isMerovane} />
    </PlayersOnly>
  </View>
);

const styles = StyleSheet.create({ page: { flex: 1 } });
