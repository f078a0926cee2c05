/*
 * Shows one chip for each proof of identity that the brand asks for, marked as done or missing.
 * listProofs derives the chips from the player's verification info. The pending step then decides
 * what a tap on them does: it starts the identity check or opens the documents page. Nothing is
 * rendered if the site has documents switched off or the brand wants no label.
 */
import type { ReactNode } from "react";
import { StyleSheet } from "react-native";
import { accountValues } from "@/core/brand/accountValues";
import { hasCasino } from "@/core/config/hasCasino";
import { siteConfig } from "@/core/config/siteConfig";
import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";
import { useController } from "@/core/state/useController";
import { UserSessionController } from "@/features/auth/UserSessionController";
import type { UserVerificationInfo } from "@/features/auth/UserVerificationInfo";
import { IdentitySdkController } from "@/features/verification/gate/IdentitySdkController";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { StatusLabel } from "@/ui_kit/messages/StatusLabel";

/**
 * One chip. The text is a key that still has to be translated.
 */
interface Proof {
  readonly isDone: boolean;
  readonly text: string;
}

/** Whether the player's identity is verified, with a link to do so. */
export function VerificationLabel() {
  // This hook has to stay above the early return, since React needs the same hooks in the same
  // order on each render.
  const info = useController(UserSessionController, ({ profile }) => profile.verification);
  const proofs = listProofs(info);
  if (!siteConfig().options.userProfileSettings.documents.enabled || proofs.length === 0) {
    return null;
  }
  // The untranslated key serves as React key, because it differs between the casino and the sport
  // chip.
  const labels = proofs.map(({ isDone, text: key }) => {
    const text = translate(key);
    return (
      <StatusLabel
        key={key}
        kind={isDone ? "done" : "missing"}
        text={text}
        testID={`VerificationLabelChip_${text}`}
        textTestID={`VerificationLabel_${text}`}
      />
    );
  });
  // The check opens directly if step 37 is in state 5 and the site has sumsub enabled. For step 37
  // in state 7, or any other step, the tap leads to the documents page.
  if (isIdentityStepDue(info)) return <CheckLink>{labels}</CheckLink>;
  return <Labels onTap={() => openPage("DocumentsPage")}>{labels}</Labels>;
}

interface LinkProps {
  readonly children: ReactNode;
}

/** Opens the pending identity check directly. */
function CheckLink({ children }: LinkProps) {
  // Hooks can't be called behind a condition, which is why this one isn't in VerificationLabel.
  const identity = useController(IdentitySdkController);
  return <Labels onTap={() => identity.ensureAccessTokenOrAlert()}>{children}</Labels>;
}

const Labels = ({ onTap, children }: LinkProps & { readonly onTap: () => void }) => (
  <CustomTapArea
    hitSlop={{ top: 4, bottom: 12 }}
    allowsRapidTaps={false}
    onTap={onTap}
    style={styles.labels}
  >
    {children}
  </CustomTapArea>
);

/** Whether the player still has to pass the check of their identity document and face. */
const isIdentityStepDue = ({ activeStep, activeStepState }: UserVerificationInfo) =>
  activeStep === 37 &&
  activeStepState === 5 &&
  siteConfig().options.userProfileSettings.documents.values.sumsub;

/**
 * Builds the chips for the brand's kind of label. For a player with isVerified true and
 * isEkengVerified false, "status" gives VERIFIED alone, and "products" gives CASINO_YES and
 * SPORT_NO on a site with a casino.
 */
function listProofs({ isVerified, isEkengVerified }: UserVerificationInfo): readonly Proof[] {
  const page = "USER.USER_PAGE";
  const label = "USER.VERIFICATION_LABEL";
  const casino = { isDone: isVerified, text: `${label}.CASINO_${isVerified ? "YES" : "NO"}` };
  const sport = {
    isDone: isEkengVerified,
    text: `${label}.SPORT_${isEkengVerified ? "YES" : "NO"}`,
  };
  switch (accountValues.verificationLabel) {
    case "status":
      return [{ isDone: isVerified, text: `${page}.${isVerified ? "VERIFIED" : "NOT_VERIFIED"}` }];
    case "products":
      // Without a casino the isVerified flag isn't shown at all, and the sport chip stands alone.
      return hasCasino() ? [casino, sport] : [sport];
    case "none":
      // An empty list makes VerificationLabel render nothing.
      return [];
  }
}

const styles = StyleSheet.create({
  labels: { maxWidth: "100%", flexDirection: "row", flexWrap: "wrap", columnGap: 16, rowGap: 4 },
});
