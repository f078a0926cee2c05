/*
 * Lists the identity checks that the site's settings and the player's state allow, as rows under
 * one header. Each row starts its check through the controllers, whose state comes back as
 * `pending`, `isOpen` and `isCameraBusy` to mark the busy row and disable the rest. Without rows,
 * nothing is rendered, not even the header.
 */
import type { Ref } from "react";
import { StyleSheet, View } from "react-native";
import { siteConfig } from "@/core/config/siteConfig";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { LinkRow } from "@/ui_kit/rows/LinkRow";
import { SectionHeader } from "@/ui_kit/rows/SectionHeader";
import { IdentitySdkController } from "../../gate/IdentitySdkController";
import { VerificationController } from "../../VerificationController";
import type { VerificationRequestType } from "../providerRequests";
import { showSignicatAlert } from "../showSignicatAlert";
import { signicatStepStateText } from "../signicatStepStateText";
import type { ProviderCheck } from "../VerificationProviders";

const textOf = (name: string) => translate(`USER.USER_PAGE.${name}`);

/**
 * The `Record` type makes the compiler demand a title for each new request type.
 */
const formTexts: Readonly<Record<VerificationRequestType, string>> = {
  quickVerification: "VERIFY_WITH_DIIA_BUTTON",
  fillInTheForm: "DIIA_FILL_IN_THE_FORM_BUTTON",
  reVerification: "DIIA_RE_VERIFICATION_BUTTON",
};

/** The providers' checks that the player can start now. */
export function ProviderRows({ ref }: { readonly ref?: Ref<View> }) {
  const verification = useController(VerificationController);
  const { providers } = verification;
  const pending = useController(VerificationController, (it) => it.providers.pending);
  const isOpen = useController(VerificationController, (it) => it.providers.isOpen);
  const isCameraBusy = useController(IdentitySdkController, ({ isRunning }) => isRunning);
  // Only one check at a time, of whatever provider.
  const isFree = pending === undefined && !isOpen && !isCameraBusy;
  const info = useController(UserSessionController, ({ profile }) => profile.verification);
  const { isVerified, activeStep, activeStepState, isVideoIdentityPending } = info;
  const { idnow, dia, sumsub, signicat } =
    siteConfig().options.userProfileSettings.documents.values;
  // For the forms, `check` is the form's own type, so only the requested form looks busy while all
  // rows are disabled. The bank's row sets `isEnabled` again after the spread, and that later
  // value wins.
  const rowOf = (check: ProviderCheck) => ({
    isBusy: pending === check,
    isEnabled: isFree,
  });
  // With `dia` disabled the list is empty, so its forms add no rows.
  const forms = dia.enabled ? listForms(isVerified, dia.values) : [];
  // A condition that doesn't hold leaves `false` in the list, which the filter removes. This keeps
  // the length meaningful: in a list of `[false, false]`, the check for 0 rows would otherwise
  // fail and show a header with nothing below it.
  const rows = [
    idnow && isVideoIdentityPending && !isVerified && (
      <LinkRow
        key="idNow"
        {...rowOf("idNow")}
        icon="video"
        title={textOf("VERIFY_WITH_DIIA_BUTTON")}
        text={translate("VERIFICATION.BY_VIDEO")}
        onTap={() => providers.requestIdNowLink()}
      />
    ),
    ...forms.map((type) => (
      <LinkRow
        key={type}
        {...rowOf(type)}
        icon="identity"
        title={textOf(formTexts[type])}
        text={type === "quickVerification" ? translate("VERIFICATION.BY_FORM") : undefined}
        onTap={() => providers.requestKycAidForm(type)}
      />
    )),
    sumsub && !isVerified && activeStep === 37 && activeStepState === 5 && (
      <CameraRow key="sumsub" isBusy={isCameraBusy} isEnabled={isFree} />
    ),
    signicat && !isVerified && (
      <LinkRow
        key="signicat"
        {...rowOf("legitimuz")}
        // In state 0 the backend is still preparing the check.
        isEnabled={isFree && activeStepState !== 0}
        icon="bank"
        title={translate("SIGNICAT.BUTTON.TITLE")}
        text={activeStepState === 0 ? signicatStepStateText(0) : translate("VERIFICATION.BY_BANK")}
        onTap={() => showSignicatAlert(verification)}
      />
    ),
  ].filter((row) => row !== false);
  // `ref` stays unset in this case, so whoever scrolls to these rows must allow for a missing
  // view.
  if (rows.length === 0) return null;
  return (
    <View ref={ref} style={styles.rows}>
      <SectionHeader
        title={translate(`VERIFICATION.${isVerified ? "ONLINE" : "QUICKER_ONLINE"}`)}
      />
      {rows}
    </View>
  );
}

interface CameraProps {
  readonly isBusy: boolean;
  readonly isEnabled: boolean;
}

/**
 * Starts the check by camera, which runs in `IdentitySdkController` and not in `providers`. Its
 * busy state therefore comes from `isRunning` instead of `pending`.
 */
function CameraRow(props: CameraProps) {
  const check = useController(IdentitySdkController);
  return (
    <LinkRow
      {...props}
      icon="camera"
      title={textOf("SUM_SUB_VERIFICATION")}
      text={translate("VERIFICATION.BY_FORM")}
      onTap={() => check.ensureAccessTokenOrAlert()}
    />
  );
}

interface FormSettings {
  readonly questionnaire: boolean;
  readonly additionalVerification: boolean;
}

/**
 * Players who aren't verified get the quick form, whatever the settings say. Verified ones get the
 * forms that are switched on: with `questionnaire` false and `additionalVerification` true, the
 * result is `["reVerification"]`, and with both false it's empty.
 */
function listForms(
  isVerified: boolean,
  { questionnaire, additionalVerification }: FormSettings,
): readonly VerificationRequestType[] {
  if (!isVerified) return ["quickVerification"];
  return [
    ...(questionnaire ? (["fillInTheForm"] as const) : []),
    ...(additionalVerification ? (["reVerification"] as const) : []),
  ];
}

// Undoes the form's padding: rows go from edge to edge.
const styles = StyleSheet.create({ rows: { marginHorizontal: -8 } });
