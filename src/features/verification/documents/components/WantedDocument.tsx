/*
 * Shows one required document with its state and the one action that is possible now. findSlotUse
 * decides about the action from the slot and the profile: a button to the profile page if the IBAN
 * is missing, a file picker if the slot is open, nothing if it's closed. The picker hands the
 * chosen file to the controller, whose uploading value then locks or releases the pickers of all
 * slots.
 */
import { StyleSheet, View } from "react-native";
import { handleAppLink } from "@/core/links/handleAppLink";
import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";
import { useController } from "@/core/state/useController";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { CustomButton } from "@/ui_kit/buttons/CustomButton";
import { PickedDocumentField } from "@/ui_kit/fields/PickedDocumentField";
import { usePickedDocument } from "@/ui_kit/fields/usePickedDocument";
import { StatusLabel } from "@/ui_kit/messages/StatusLabel";
import { AppText } from "@/ui_kit/text/AppText";
import { LinkedText } from "@/ui_kit/text/LinkedText";
import { VerificationController } from "../../VerificationController";
import { findSlotUse } from "../findSlotUse";
import {
  documentKindTitle,
  documentTypeDescription,
  type WantedDocumentKind,
} from "../franceDocuments";
import type { VerificationDocument } from "../VerificationDocument";
import { DocumentStatus } from "./DocumentStatus";

/** A document that the law requires: its state, and what the player can do. */
export function WantedDocument({ slot }: { readonly slot: VerificationDocument }) {
  const { kind, processState } = slot;
  // The selector runs on the session's profile, so a saved IBAN can turn "noIban" into "open"
  // without the documents being loaded again.
  const use = useController(UserSessionController, ({ profile }) => findSlotUse(slot, profile));
  const { divider: borderColor } = useAppTheme();
  // This return has to stay below the hooks, because React needs the same hooks in each render. It
  // also narrows the kind: "none" has no title, description or upload type to look up further
  // down.
  if (kind === "none") return null;
  const accepted = "USER.USER_PAGE.DOCUMENTS.TAB.UPLOAD_DOCUMENTS.PROCESS_STATUS.DISABLED";
  return (
    <View style={[styles.slot, { borderColor }]}>
      <View style={styles.texts}>
        <AppText size="title" weight={600} role="heading">
          {translate(documentKindTitle[kind])}
        </AppText>
        <LinkedText
          size="small"
          color="textSecondary"
          text={translate(documentTypeDescription[kind])}
          onLink={(target) => handleAppLink(target)}
        />
        {processState === "verified" ? (
          <StatusLabel kind="done" text={translate(accepted)} />
        ) : (
          <DocumentStatus {...slot} />
        )}
        {use === "noIban" && (
          <StatusLabel kind="missing" text={translate("COMPONENTS.FILE_PICKER.FRANCE.ERROR")} />
        )}
      </View>
      {use === "noIban" && (
        <CustomButton
          style="grey"
          text={translate("VERIFICATION.OPEN_PROFILE")}
          onTap={() => openPage("PersonalInformationPage")}
        />
      )}
      {use === "open" && <SlotPicker kind={kind} isFirst={slot.verifyStatus === undefined} />}
    </View>
  );
}

interface PickerProps {
  readonly kind: WantedDocumentKind;
  /**
   * True only while the slot has no French status at all. Any status, "none" included, switches
   * the field to its other label.
   */
  readonly isFirst: boolean;
}

/**
 * A component of its own, so that its hooks run only while the slot is open and each slot has its
 * own picked file.
 */
function SlotPicker({ kind, isFirst }: PickerProps) {
  const { documents } = useController(VerificationController);
  // Holds the kind that is being uploaded. While "idDoc" is on its way, its own field is locked
  // and its button shows the loading state; in the "addressDoc" slot a file can still be picked,
  // but the button stays disabled until the upload ends.
  const uploading = useController(VerificationController, (it) => it.documents.uploading);
  const document = usePickedDocument();
  // The upload gets remove as a callback, so this component never clears the picked file by itself
  // after a tap.
  const { file, remove } = document;
  return (
    <View style={styles.picker}>
      <PickedDocumentField
        label={translate(
          isFirst
            ? "VERIFICATION.VERIFICATION_PICKER.SELECT_DOCUMENT_DESCRIPTION.FRANCE"
            : "VERIFICATION.VERIFICATION_FILE_TYPE.OTHER",
        )}
        document={document}
        isEnabled={uploading !== kind}
      />
      <CustomButton
        style="secondary"
        text={translate("COMPONENTS.FILE_PICKER.CONFIRM_BUTTON")}
        isEnabled={file !== undefined && (uploading === undefined || uploading === kind)}
        isLoading={uploading === kind}
        onTap={() => file && documents.uploadFranceDocument(file, kind, remove)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  slot: { gap: 12, paddingVertical: 16, paddingHorizontal: 8, borderBottomWidth: 1 },
  texts: { gap: 4, paddingHorizontal: 8 },
  picker: { gap: 8 },
});
