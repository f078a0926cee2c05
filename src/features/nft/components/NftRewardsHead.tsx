/*
 * Lays out the top of the rewards page: the player, a shortened explanation, a row with one or two
 * buttons, and a hint that opens an alert when tapped. The claim button leaves for the NFT site
 * and passes the place from the props on, with "merovane" or "vimbo" as the target. The payout
 * button is a component of its own, so its effect and its reading of the controller exist only
 * where a payout is offered.
 */
import { useEffect } from "react";
import { StyleSheet, View } from "react-native";
import { siteConfig } from "@/core/config/siteConfig";
import { showAlert } from "@/core/feedback/showAlert";
import { openNftSite } from "@/core/links/openNftSite";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { useIsPageFocused } from "@/page_frame/useIsPageFocused";
import { CustomButton } from "@/ui_kit/buttons/CustomButton";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { AppText } from "@/ui_kit/text/AppText";
import { NftRewardsWithdrawController } from "../NftRewardsWithdrawController";
import type { NftShop } from "../NftShop";
import { NftPlayer } from "./NftPlayer";
import { ShortenedText } from "./ShortenedText";

interface Props {
  readonly shop: NftShop;
  readonly place: string;
  readonly isMerovane: boolean;
}

/** The player, their points, and the buttons for what to do with them. */
export function NftRewardsHead({ shop, place, isMerovane }: Props) {
  // Both must hold: the site's withdrawal switch is on, and the page isn't merovane's. Otherwise
  // the claim button is the row's only child and fills it, because of flex: 1.
  const hasPayout = siteConfig().features.bonuses.nftVimbo.withdrawal && !isMerovane;
  return (
    <View style={styles.head}>
      <NftPlayer shop={shop} isMerovane={isMerovane} />
      <View style={styles.words}>
        <ShortenedText text={translate("NFT_REWARDS.BONUS_PIE_INFO")} />
      </View>
      <View style={styles.buttons}>
        {hasPayout && (
          <View style={styles.button}>
            <NftPayoutButton />
          </View>
        )}
        <View style={styles.button}>
          <CustomButton
            style="secondary"
            text={translate("NFT_REWARDS.BUTTON_CLAIM")}
            icon={<AppIcon name="external" size={20} color="onAccent" />}
            allowsRapidTaps={false}
            onTap={() => openNftSite(place, isMerovane ? "merovane" : "vimbo")}
          />
        </View>
      </View>
      <ClaimExplanation />
    </View>
  );
}

const ClaimExplanation = () => (
  <CustomTapArea
    onTap={() =>
      showAlert(translate("NFT_REWARDS.TOOLTIP_TITLE"), {
        subtitle: translate("NFT_REWARDS.TOOLTIP_SUBTITLE"),
      })
    }
    style={styles.explanation}
  >
    <AppIcon name="info" size={20} color="iconSecondary" />
    <AppText size="small" color="textSecondary" style={styles.question}>
      {translate("NFT_REWARDS.TOOLTIP_FIRST_PART")}{" "}
      <AppText size="small" weight={600} color="accentLink">
        {translate("NFT_REWARDS.TOOLTIP_SECOND_PART")}
      </AppText>
    </AppText>
  </CustomTapArea>
);

/** Opens the payout of points. */
function NftPayoutButton() {
  const { payout } = useController(NftRewardsWithdrawController);
  // The callback reads the flag from the controller, so that the spinner follows the opening that
  // a tap starts.
  const isOpening = useController(NftRewardsWithdrawController, () => payout.isOpening);
  // While the page is focused, the effect below returns stopOpening as its cleanup and does not
  // call it. React runs it when isFocused turns false or the button unmounts. An unfocused render
  // returns undefined, so there is nothing to stop. The function is handed over bare and has to
  // work without its payout as "this".
  const isFocused = useIsPageFocused();
  // Cancels when the player leaves: the payout must not open over another page.
  useEffect(() => (isFocused ? payout.stopOpening : undefined), [isFocused, payout]);
  return (
    <CustomButton
      style="grey"
      text={translate("WITHDRAW.BUTTON")}
      isLoading={isOpening}
      onTap={() => payout.requestPayoutOptions()}
    />
  );
}

const styles = StyleSheet.create({
  head: { paddingTop: 16 },
  words: { paddingHorizontal: 16, paddingVertical: 12 },
  buttons: { flexDirection: "row", gap: 8, paddingHorizontal: 8 },
  button: { flex: 1 },
  explanation: {
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    minHeight: 44,
    marginVertical: 4,
    paddingHorizontal: 16,
  },
  question: { flexShrink: 1 },
});
