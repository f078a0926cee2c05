/*
 * Shows the brands of the invest book in tabs, with a strip of chips above pages that can be
 * swiped. Chips and pages share one index, so a tap and a swipe both end in `setIndex`. The tabs
 * come from a resource of `InvestBookController`, which is watched while the page is mounted. The
 * current position and tab id are also published in `navigationValues`.
 */
import { useCallback, useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { navigationValues } from "@/core/navigation/navigationValues";
import { useController } from "@/core/state/useController";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { ChoiceChipStrip } from "@/ui_kit/choices/ChoiceChipStrip";
import { CountryFlag } from "@/ui_kit/flags/CountryFlag";
import { countryFlagAsset } from "@/ui_kit/flags/countryFlagAsset";
import { InvestBookSkeleton } from "@/ui_kit/skeletons/moneySkeletons";
import { PageContent } from "@/ui_kit/states/PageContent";
import { SwipePages } from "@/ui_kit/tabs/SwipePages";
import { InvestBookBetslipButton } from "../invest/components/InvestBookBetslipButton";
import { InvestBrandGrid } from "../invest/components/InvestBrandGrid";
import { allTabId, InvestBookController } from "../invest/InvestBookController";
import type { InvestBookTab } from "../invest/InvestBookTab";

/** The houses in which players can invest, by country. */
export function InvestCollectionsPage() {
  const investBook = useController(InvestBookController);
  const status = useController(InvestBookController, (it) => it.tabs.status);
  const tabs = useController(InvestBookController, (it) => it.tabs.value);
  // The position picked last, which may lie past the end of the list. With 4 picked and 3 tabs
  // left, `index` is min(4, 2) = 2; without tabs, max(-1, 0) makes it 0. The state itself keeps
  // the 4, so that tab is current again if the list grows back.
  const [selected, setIndex] = useState(0);
  // A reload may have brought fewer tabs.
  const index = Math.min(selected, Math.max(tabs.length - 1, 0));
  // Undefined as long as there are no tabs, although `index` is 0 then.
  const id = tabs[index]?.id;
  // The arrow function returns the result of `watch()`, which React takes as the effect's cleanup.
  useEffect(() => investBook.tabs.watch(), [investBook]);
  // Depends on both values, because a reload can put another tab at the same index.
  useEffect(() => navigationValues.setValue("investBookCountryIndex", { index, id }), [index, id]);
  // Uses nothing but its argument, so one function serves all renders and `SwipePages` doesn't get
  // a new prop each time.
  const renderPage = useCallback(
    ({ brands }: InvestBookTab) => <InvestBrandGrid brands={brands} />,
    [],
  );
  // The name of the `allTabId` tab is a text key and has no flag; the other names are shown as
  // they are and also lead to the flag. `onSelect` needs the very object from `tabs` back, because
  // `indexOf` compares by identity.
  return (
    <View style={styles.page}>
      <MainAppBar title={translate("INVEST_BOOK_PAGE.TITLE")} />
      <PageContent
        status={status}
        isEmpty={tabs.length === 0}
        skeleton={<InvestBookSkeleton />}
        empty={{
          drawing: "wallet",
          title: translate("INVEST_BOOK.NO_OFFERS.TITLE"),
          text: translate("INVEST_BOOK.NO_OFFERS.TEXT"),
        }}
        onRetry={investBook.tabs.load}
      >
        <View style={styles.countries}>
          <ChoiceChipStrip
            items={tabs}
            current={tabs[index]}
            keyOf={({ id }) => String(id)}
            labelOf={({ id, name }) => (id === allTabId ? translate(name) : name)}
            leadingOf={({ id, name }) =>
              id !== allTabId && <CountryFlag code={countryFlagAsset(name) ?? ""} />
            }
            onSelect={(tab) => setIndex(tabs.indexOf(tab))}
          />
        </View>
        <SwipePages items={tabs} index={index} onSwiped={setIndex} renderPage={renderPage} />
      </PageContent>
      <InvestBookBetslipButton />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 }, countries: { paddingVertical: 4 } });
