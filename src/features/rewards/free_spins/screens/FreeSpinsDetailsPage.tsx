/*
 * Shows the free spins whose id was passed to the page, with a claim button in the footer if they
 * can be claimed. Only the id is passed, and the spins are looked up in the controller, so the
 * page follows each reload. Status and lookup go to `PageContent` together, which lets it tell
 * spins that are still loading from spins that are gone.
 */
import { StyleSheet, View } from "react-native";
import { cleanText, translate } from "@/core/localization/translate";
import type { PageProps } from "@/core/navigation/PageProps";
import { useController } from "@/core/state/useController";
import { PlayersOnly } from "@/features/auth/components/PlayersOnly";
import { AppBarAccountArea } from "@/features/balance/components/AppBarAccountArea";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { PageFooter } from "@/ui_kit/frames/PageFooter";
import { FilteredListSkeleton } from "@/ui_kit/skeletons/moneySkeletons";
import { PageContent } from "@/ui_kit/states/PageContent";
import { BonusesController } from "../../BonusesController";
import { ClaimFreeSpinsButton } from "../components/ClaimFreeSpinsButton";
import { FreeSpinsDetails } from "../components/FreeSpinsDetails";
import { formatSpins } from "../components/formatSpins";
import { canClaim } from "../FreeSpinBonus";

/** The details of some free spins, or a message if they're gone. */
export function FreeSpinsDetailsPage({
  arguments: { id },
  close,
}: PageProps<"FreeSpinsDetailsPage">) {
  const { freeSpins } = useController(BonusesController);
  // Searches both lists, so spins that move from unclaimed to activated are still found under the
  // same id.
  const spins = useController(BonusesController, (it) => it.freeSpins.find(id));
  const status = useController(BonusesController, (it) => it.freeSpins.status);
  // The children check `spins` themselves, because their elements are built here before
  // `PageContent` can decide whether to show them. Without the check, `canClaim` would be called
  // with `undefined`. Closing through `onClaim` doesn't wait for the backend's answer to the
  // claim.
  return (
    <View style={styles.page}>
      <MainAppBar
        title={spins && cleanText(spins.name)}
        actions={<AppBarAccountArea kind="sport" />}
      />
      <PlayersOnly>
        <PageContent
          status={status}
          isEmpty={!spins}
          skeleton={<FilteredListSkeleton count={3} />}
          empty={{
            drawing: "gift",
            title: translate("BONUSES.FREE_SPINS.GONE"),
            text: translate("BONUSES.FREE_SPINS.GONE_TEXT"),
          }}
          errorTitle={translate("BONUSES.FREE_SPINS.ERROR")}
          onRetry={freeSpins.load}
        >
          {spins && <FreeSpinsDetails spins={spins} />}
          {spins && canClaim(spins) && (
            <PageFooter>
              <ClaimFreeSpinsButton
                spins={spins}
                style="secondary"
                text={translate("BONUSES.FREE_SPINS.CLAIM", { spins: formatSpins(spins) })}
                onClaim={close}
              />
            </PageFooter>
          )}
        </PageContent>
      </PlayersOnly>
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
