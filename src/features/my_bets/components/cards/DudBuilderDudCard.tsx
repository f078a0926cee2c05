/*
 * Shows a bet builder bet as one card: type, number, result, fixture with its price, legs and
 * amounts. The fixture line prefers the details stored with the bet and falls back on the first
 * selection and the bet's own odds. A provider price is picked by the player's odds format, not
 * converted from the decimal one.
 */
import type { Decimal } from "decimal.js";
import { StyleSheet, View } from "react-native";
import type { SelectionPriceDetails } from "@/core/bets/DudBuilderSelectionModel";
import type { DudRecord } from "@/core/bets/DudRecord";
import { dudTypes } from "@/core/bets/dudTypes";
import { oddsFormats } from "@/core/formats/OddsFormatter";
import { useOddsFormatter } from "@/core/formats/useOddsFormatter";
import { translate } from "@/core/localization/translate";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { SportIcon } from "@/ui_kit/pictures/SportIcon";
import { AppText } from "@/ui_kit/text/AppText";
import { useLeftToRight } from "@/ui_kit/text/useLeftToRight";
import { DudBuilderLegList } from "./DudBuilderLegList";
import { DudIdLine } from "./DudIdLine";
import { DudInfo } from "./DudInfo";
import { DudOdds } from "./DudOdds";
import { listBuilderAmounts } from "./listDudAmounts";
import { placedGame } from "./placedTexts";
import { SingleOddResultView } from "./SingleOddResultView";

interface Props {
  readonly bet: DudRecord;
}

/** A placed bet of which all outcomes were combined by a bet builder. */
export const DudBuilderDudCard = ({ bet }: Props) => (
  <>
    <View style={styles.line}>
      <AppIcon name="betBuilder" size={20} />
      <AppText weight={600} style={styles.text}>
        {translate(dudTypes.dudBuilder.title)}
      </AppText>
    </View>
    <DudIdLine bet={bet} />
    <View style={styles.line}>
      <SingleOddResultView status={bet.status} />
    </View>
    <Fixture bet={bet} />
    <DudBuilderLegList selections={bet.selections} />
    <DudInfo amounts={listBuilderAmounts(bet)} />
  </>
);

function Fixture({ bet: { selections, dudBuilderDetails: details, odds } }: Props) {
  const { oddsFormat } = useOddsFormatter().settings;
  const leftToRight = useLeftToRight();
  const [first] = selections;
  // An empty fixture counts as missing, hence the logical or. Without details and selections there
  // is no title.
  const title = details?.fixture || (first && (placedGame(first) || first.matchInfo));
  return (
    <View style={styles.line}>
      {first?.sportId !== undefined && <SportIcon sportId={first.sportId} size={16} />}
      <AppText numberOfLines={2} style={styles.text} testID={`DudBuilderDudCard_fixture_${title}`}>
        {title}
      </AppText>
      {details ? (
        <AppText weight={600}>{leftToRight(priceText(details.priceDetails, oddsFormat))}</AppText>
      ) : (
        <DudOdds odds={odds} />
      )}
    </View>
  );
}

/** The price in the player's odds format, as the provider sends it. */
function priceText(price: SelectionPriceDetails, oddsFormat: number): string {
  // Fractional prices are already text, so they skip the number formatting below.
  if (oddsFormat === oddsFormats.fractional) return price.fractional;
  // Without an American price, this falls through to the decimal one, as the table below has no
  // entry for that format.
  if (oddsFormat === oddsFormats.american && price.american) {
    // Positive prices need an explicit plus: 150 becomes "+150", while -200 already has its sign.
    return `${price.american.gt(0) ? "+" : ""}${price.american.toFixed()}`;
  }
  const byFormat: Readonly<Record<number, Decimal | undefined>> = {
    [oddsFormats.hongKong]: price.hongKong,
    [oddsFormats.malay]: price.malay,
    [oddsFormats.indonesian]: price.indonesian,
  };
  // Formats that aren't in the table, and those whose price is missing, show the decimal price.
  const number = byFormat[oddsFormat] ?? price.decimal;
  // Keeps the decimals as sent, but at least one: 2 becomes "2.0" and 1.85 stays "1.85". With no
  // price at all the text is empty.
  return number?.toFixed(Math.max(1, number.decimalPlaces())) ?? "";
}

const styles = StyleSheet.create({
  line: { flexDirection: "row", alignItems: "center", gap: 8, minHeight: 28 },
  text: { flex: 1 },
});
