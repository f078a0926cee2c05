/*
 * Shows the markets of the lending service with their rates, plus a link to the service. The outer
 * component checks the site's feature switch; the inner one loads the markets through a page
 * controller and renders again when that notifies. The payment direction selects both the markets
 * that are fetched and the texts around them.
 */
import { StyleSheet, View } from "react-native";
import { siteConfig } from "@/core/config/siteConfig";
import { openUrl } from "@/core/links/openUrl";
import { translate } from "@/core/localization/translate";
import { useNotifier } from "@/core/state/useNotifier";
import { usePageController } from "@/core/state/usePageController";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { InfoMark } from "@/ui_kit/rows/InfoMark";
import { AppText } from "@/ui_kit/text/AppText";
import type { PaymentDirection } from "../../payments/PaymentSystemModel";
import { lendingUrl } from "../fetchLendingMarkets";
import { formatLendingRate } from "../formatLendingRate";
import { LendingMarketsController } from "../LendingMarketsController";

interface Props {
  readonly direction: PaymentDirection;
}

/** The lending service's offers for deposits or withdrawals; nothing if it doesn't answer. */
export const LendingMarketsPanel = (props: Props) =>
  siteConfig().features.doraVikWidget ? <Panel {...props} /> : null;

/**
 * Who deposits may borrow the money instead, who withdraws may lend it out. The values are parts
 * of translation keys.
 */
const kinds = { deposit: "BORROW_MARKET", withdrawal: "SUPPLY_MARKET" };

/**
 * Separate from `LendingMarketsPanel` so that its hooks, and with them the request, run only where
 * the feature is on.
 */
function Panel({ direction }: Props) {
  // The promise can be dropped with `void`, since `fetchLendingMarkets` turns a failed request
  // into an empty list.
  const controller = usePageController(LendingMarketsController, (it) => void it.load(direction));
  const markets = useNotifier(controller, (it) => it.markets);
  const kind = kinds[direction];
  const title = translate(`DORA_VIK_WIDGET.TITLE.${kind}`);
  const home = lendingUrl();
  // Covers the time before the answer as well as a failure or an answer without markets. It has to
  // stay below the hooks, which React needs in the same order in each render.
  if (markets.length === 0) return null;
  return (
    <View style={styles.panel}>
      <View style={styles.row}>
        <AppText weight={600} role="heading">
          {title}
        </AppText>
        <InfoMark about={title} text={translate(`DORA_VIK_WIDGET.${kind}.INFORM_TOOLTIP`)} />
      </View>
      {markets.map(({ name, apy }, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: two markets may have one name.
        <View key={`${name} ${index}`} style={styles.row}>
          <AppIcon name="coins" size={20} color="iconSecondary" />
          <AppText>
            {name} | <AppText weight={600}>{formatLendingRate(apy)} %</AppText>
          </AppText>
        </View>
      ))}
      <CustomTapArea
        isEnabled={home !== ""}
        hitSlop={{ top: 14, bottom: 14 }}
        onTap={() => openUrl(home)}
        style={styles.logo}
      >
        <AppText size="small" weight={700} color="textSecondary">
          Doravik
        </AppText>
      </CustomTapArea>
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { gap: 8, paddingHorizontal: 16, paddingVertical: 16 },
  row: { flexDirection: "row", alignItems: "center", gap: 8 },
  logo: { alignSelf: "flex-start" },
});
