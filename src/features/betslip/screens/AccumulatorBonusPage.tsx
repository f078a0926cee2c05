/*
 * Shows the rules of the accumulator bonus in a scrolling page, with a link to the terms below
 * them. The link opens either the bonus's own information page or the general terms, depending on
 * the brand's values.
 */
import { useContext } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { SafeAreaInsetsContext } from "react-native-safe-area-context";
import { betslipValues } from "@/core/brand/betslipValues";
import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";
import { PageHeader } from "@/page_frame/PageHeader";
import { BonusRulesTable } from "../components/money/BonusRulesTable";
import { OddsSettingMenu } from "../components/money/OddsSettingMenu";

export function AccumulatorBonusPage() {
  // Read from the context directly, which gives null without a provider, where `useSafeAreaInsets`
  // would throw. The padding is then simply left out.
  const insets = useContext(SafeAreaInsetsContext);
  return (
    <>
      <PageHeader title={translate("COUPON.ACCUMULATOR_BONUS_INFO.TITLE")} />
      <ScrollView contentContainerStyle={[styles.content, { paddingBottom: insets?.bottom }]}>
        <BonusRulesTable />
        <View style={styles.terms}>
          <OddsSettingMenu
            description={`${translate("COUPON.ACCUMULATOR_BONUS_INFO.TERMS_DESCRIPTION")} `}
            link={translate("COUPON.ACCUMULATOR_BONUS_INFO.TERMS_LINK")}
            onTap={openTerms}
          />
        </View>
      </ScrollView>
    </>
  );
}

function openTerms() {
  const slug = betslipValues.multipleBonusPage;
  const title = translate("COUPON.ACCUMULATOR_BONUS_INFO.TITLE");
  // Without a slug there is no page for this bonus, so the general terms open, and without
  // `title`.
  openPage("InformationPage", slug ? { slug, title } : { kind: "termsAndConditions" });
}

const styles = StyleSheet.create({
  content: { flexGrow: 1 },
  // Keeps the link to the terms at the bottom of the page while the rules load.
  terms: { marginTop: "auto", paddingHorizontal: 16, paddingVertical: 8 },
});
