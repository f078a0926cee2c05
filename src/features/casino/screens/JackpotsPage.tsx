/*
 * Lists the jackpots under an app bar and can start at one that the opener asked for. Ids and
 * status come from the shared JackpotController, and PageContent turns them into a skeleton, an
 * empty state, an error with a retry, or the list itself.
 */
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import type { PageProps } from "@/core/navigation/PageProps";
import { useController } from "@/core/state/useController";
import { AppBarAccountArea } from "@/features/balance/components/AppBarAccountArea";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { CasinoGridSkeleton } from "@/ui_kit/skeletons/casinoSkeletons";
import { PageContent } from "@/ui_kit/states/PageContent";
import { JackpotsView } from "../jackpots/components/JackpotsView";
import { JackpotController } from "../jackpots/JackpotController";

/** The jackpots with their current amounts, their winners, and the games that feed them. */
export function JackpotsPage({ arguments: opened }: PageProps<"JackpotsPage">) {
  const { loadJackpots } = useController(JackpotController);
  const ids = useController(JackpotController, ({ ids }) => ids);
  const status = useController(JackpotController, ({ status }) => status);
  // Undefined when the opener named no jackpot, and then nothing is waited for. With ids 3 and 5
  // loaded and 9 wanted, the page counts as empty while the status is "loading". Once loading
  // ends, the list shows even if 9 never came, so an outdated id can't block the page.
  const wanted = opened?.jackpotId;
  // The lists arrive one by one, and the requested jackpot may be in the last.
  const isPending = status === "loading" && wanted !== undefined && !ids.includes(wanted);
  return (
    <View style={styles.page}>
      <MainAppBar
        title={translate("JACKPOTS.JACKPOTS_PAGE_TITLE.JACKPOTS")}
        actions={<AppBarAccountArea kind="casino" place="casino" />}
      />
      <PageContent
        status={status}
        isEmpty={ids.length === 0 || isPending}
        skeleton={<CasinoGridSkeleton />}
        empty={{
          drawing: "box",
          title: translate("JACKPOTS.EMPTY.TITLE"),
          text: translate("JACKPOTS.EMPTY.TEXT"),
        }}
        errorTitle={translate("JACKPOTS.ERROR")}
        onRetry={loadJackpots}
      >
        <JackpotsView ids={ids} startId={wanted} />
      </PageContent>
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
