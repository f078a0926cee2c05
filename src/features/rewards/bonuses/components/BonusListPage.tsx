/*
 * Shows one product's bonuses under an app bar. The product picks the title key and is passed on
 * to both the account area and the list. Only the list lies within `PlayersOnly`; the app bar is
 * outside it.
 */
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { PlayersOnly } from "@/features/auth/components/PlayersOnly";
import { AppBarAccountArea } from "@/features/balance/components/AppBarAccountArea";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { BonusList } from "./BonusList";

/**
 * Keys rather than texts: they are translated while the page renders.
 */
const titles = {
  sport: "BONUSES.TABS.SPORTSBOOK",
  casino: "BONUSES.TABS.CASINO_BONUSES",
};

interface Props {
  readonly product: "sport" | "casino";
}

/** The page with the player's sport or casino bonuses. */
export const BonusListPage = ({ product }: Props) => (
  <View style={styles.page}>
    <MainAppBar title={translate(titles[product])} actions={<AppBarAccountArea kind={product} />} />
    <PlayersOnly>
      <BonusList product={product} />
    </PlayersOnly>
  </View>
);

const styles = StyleSheet.create({ page: { flex: 1 } });
