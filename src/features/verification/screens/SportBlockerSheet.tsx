/*
 * Tells players about the national register, in one of two states that follow the profile in the
 * session. An unverified player gets an explanation with rows that lead to the list of shops, the
 * deposit page and the help page; a verified one gets a short message and a button that closes the
 * sheet. Parts of the explanation depend on the build's settings.
 */
import { StyleSheet, View } from "react-native";
import { buildSettings } from "@/core/config/buildSettings";
import { openUrl } from "@/core/links/openUrl";
import { languageCodeFor } from "@/core/localization/languageCodeFor";
import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";
import type { PageProps } from "@/core/navigation/PageProps";
import { openHelpPage } from "@/core/navigation/pageOpeners";
import { useController } from "@/core/state/useController";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { PageHeader } from "@/page_frame/PageHeader";
import { CustomButton } from "@/ui_kit/buttons/CustomButton";
import { PageFooter } from "@/ui_kit/frames/PageFooter";
import { HairlineDivider } from "@/ui_kit/rows/HairlineDivider";
import { LinkRow } from "@/ui_kit/rows/LinkRow";
import { AppText } from "@/ui_kit/text/AppText";
import { LinkedText } from "@/ui_kit/text/LinkedText";

/**
 * Takes names below one shared key and joins their texts with spaces, so `textOf("A", "B")` gives
 * the two translations as one paragraph.
 */
const textOf = (...names: readonly string[]) =>
  names.map((name) => translate(`BLOCKERS.SPORT_BLOCKER.${name}`)).join(" ");

/** For players who have to be in the national register before they can bet. */
export function SportBlockerSheet({ close }: PageProps<"SportBlockerSheet">) {
  // Selected from the session, so a change in the profile swaps the content of the open sheet
  // without any action by the player.
  const isKnown = useController(
    UserSessionController,
    ({ profile }) => profile.verification.isEkengVerified,
  );
  return (
    <View>
      <PageHeader title={textOf(isKnown ? "COMPLETED.TITLE" : "VERIFICATION_REQUIRED")} />
      {isKnown ? <Completed close={close} /> : <Explanation />}
    </View>
  );
}

/** Shown once the player is verified. A betting shop may do that while the sheet is open. */
const Completed = ({ close }: { readonly close: () => void }) => (
  <>
    <View style={styles.texts}>
      <AppText>{textOf("COMPLETED.SUB_TITLE")}</AppText>
    </View>
    <PageFooter>
      <CustomButton style="secondary" text={textOf("BACK")} onTap={close} />
    </PageFooter>
  </>
);

function Explanation() {
  // Either setting may be empty. Without a video id the sentence loses its link, and without a
  // site the row for the list of shops isn't rendered. The language code is appended to the site
  // with nothing between, so the setting has to end with its own slash.
  const { sportBlockerVideoId: videoId, sportBlockerPromoSiteUrl: site } = buildSettings;
  // The sentence that may end in a link. The link is appended as `[label]{video}`, and
  // `LinkedText` calls `onLink` for it; without a video the plain sentence is passed, so that no
  // dead link appears.
  const way = textOf("VERIFICATION_DESCRIPTION5", "VERIFICATION_DESCRIPTION2");
  return (
    <>
      <View style={styles.texts}>
        <AppText>{textOf("VERIFICATION_DESCRIPTION", "VERIFICATION_DESCRIPTION4")}</AppText>
        <LinkedText
          color="textSecondary"
          text={videoId ? `${way} [${textOf("HERE_BUTTON")}]{video}` : way}
          onLink={() => openPage("VideoPage", { videoId })}
        />
        <AppText color="textSecondary">{textOf("VERIFICATION_DESCRIPTION3")}</AppText>
      </View>
      <HairlineDivider />
      {site !== "" && (
        <LinkRow
          icon="location"
          title={textOf("SEE_LIST")}
          onTap={() => openUrl(`${site}${languageCodeFor("short")}/betshops`)}
        />
      )}
      <LinkRow
        icon="fingerprint"
        title={textOf("VERIFY_ONLINE")}
        text={textOf("NOT_YET")}
        isEnabled={false}
        onTap={() => undefined}
      />
      <LinkRow
        icon="deposit"
        title={textOf("DEPOSIT_BUTTON")}
        onTap={() => openPage("WalletPage", { tab: "deposit", balance: "sport" })}
      />
      <LinkRow icon="help" title={textOf("OPEN_HELP_CENTER")} onTap={openHelpPage} isLast />
    </>
  );
}

const styles = StyleSheet.create({ texts: { gap: 12, padding: 16 } });
