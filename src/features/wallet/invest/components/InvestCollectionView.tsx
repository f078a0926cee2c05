/*
 * Lays out the page of one offer: picture, progress, a table of figures, a link to the description
 * if there is one, and a fixed footer with the button. The figures are formatted before rendering,
 * from the collection passed in. The button adds the offer to the betslip in
 * `InvestBookController` and, depending on what was in there before, opens the betslip page.
 */
import { ScrollView, StyleSheet, View } from "react-native";
import { formatExactly } from "@/core/formats/formatExactly";
import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";
import { useController } from "@/core/state/useController";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { CustomButton } from "@/ui_kit/buttons/CustomButton";
import { PageFooter } from "@/ui_kit/frames/PageFooter";
import { SmartImageWidget } from "@/ui_kit/pictures/SmartImageWidget";
import { AttributeRow } from "@/ui_kit/rows/AttributeRow";
import { LinkRow } from "@/ui_kit/rows/LinkRow";
import { SectionHeader } from "@/ui_kit/rows/SectionHeader";
import { InvestBookController } from "../InvestBookController";
import type { InvestCollection } from "../InvestBookTab";
import { formatInvestPercent, formatOffer } from "./formatInvestment";
import { InvestBookBetslipButton } from "./InvestBookBetslipButton";
import { InvestCollectionProgress } from "./InvestCollectionProgress";

/**
 * For the keys of this page only; the table below stores their last parts.
 */
const textOf = (name: string) => translate(`INVEST_BOOK.COLLECTION_PAGE.${name}`);

/** The height of the bar with the button. */
const footerHeight = 60;

/** The details of an offer, with the button to pick it. */
export function InvestCollectionView({ collection }: { readonly collection: InvestCollection }) {
  // Taken whole, without a selector: `pick` needs its method and the betslip as it is at the time
  // of the tap.
  const investBook = useController(InvestBookController);
  const { name, description, volume, availableVolume } = collection;
  // Pairs of a translation key and a formatted value, in the order shown. The keys serve as React
  // keys too, so each may occur once. `as const` keeps the pairs as tuples, which lets the
  // destructuring in the list see two separate texts.
  const rows = [
    ["SALES_INCOME_ROW", formatInvestPercent(collection.percent)],
    ["MONTHLY_INCOME_ROW", formatInvestPercent(collection.monthlyIncome)],
    ["VOLUME_ROW", formatOffer(volume)],
    ["PRICE_OF_METER_ROW", formatOffer(collection.priceOrSquareMeters)],
    ["SURFACE_ROW", `${formatExactly(collection.squareMeters, 0)}\u00a0m2`],
    ["UNIT_PRICE_ROW", formatOffer(collection.unitPrice)],
  ] as const;
  const pick = () => {
    // Keeps hold of the list from before the tap. Its length is read after `addToBetslip`, so the
    // check below needs that method to replace the list instead of changing it in place.
    const { betslip } = investBook;
    // Has to be asked before the offer is added, since afterwards it would be found in any case.
    const isPicked = betslip.some(({ id }) => id === collection.id);
    investBook.addToBetslip(collection);
    // The first offer opens the betslip, and so does one that was in it already; a further new one
    // leaves the player here. Starting empty: picking 7 opens the page, then 9 doesn't, then 9
    // again does.
    if (isPicked || betslip.length === 0) openPage("InvestBookBetslipPage");
  };
  return (
    <View style={styles.page}>
      <MainAppBar title={name} />
      <ScrollView style={styles.page} contentContainerStyle={styles.content}>
        <SmartImageWidget source={collection.collectionImage} fit="cover" height={220} />
        <InvestCollectionProgress volume={volume} availableVolume={availableVolume} />
        <SectionHeader title={textOf("INVESTMENT_TITLE")} />
        <View style={styles.rows}>
          {rows.map(([label, value]) => (
            <AttributeRow key={label} label={textOf(label)} value={value} />
          ))}
        </View>
        {description !== "" && (
          <LinkRow
            icon="info"
            title={textOf("DESCRIPTION")}
            onTap={() => openPage("WhatsNewDetailsPage", { title: name, content: description })}
          />
        )}
      </ScrollView>
      <PageFooter>
        <CustomButton
          style="primary"
          text={textOf("MAKE_INVESTMENT_BUTTON")}
          allowsRapidTaps={false}
          onTap={pick}
        />
      </PageFooter>
      <InvestBookBetslipButton above={footerHeight} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { paddingBottom: 80 },
  rows: { paddingHorizontal: 16, paddingVertical: 8 },
});
