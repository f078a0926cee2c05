/*
 * Builds the form for sending a document. The chosen type lives in the documents part of
 * VerificationController and the picked file in a local hook; sending needs both, and complete
 * personal data. The profile and the running upload decide what is shown: a notice replaces the
 * fields when there's no type to choose, and an upload locks them. The file is removed once the
 * backend has taken it, so after a failure the player can send it again.
 */
import { type Ref, useEffect } from "react";
import { StyleSheet, View } from "react-native";
import { accountValues } from "@/core/brand/accountValues";
import { verificationValues } from "@/core/brand/verificationValues";
import { handleAppLink } from "@/core/links/handleAppLink";
import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";
import { useController } from "@/core/state/useController";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { FormBody } from "@/page_frame/FormPage";
import { CustomButton } from "@/ui_kit/buttons/CustomButton";
import { CustomOptionField } from "@/ui_kit/fields/CustomOptionField";
import { PickedDocumentField } from "@/ui_kit/fields/PickedDocumentField";
import { usePickedDocument } from "@/ui_kit/fields/usePickedDocument";
import { PageFooter } from "@/ui_kit/frames/PageFooter";
import { NoticeBox } from "@/ui_kit/messages/NoticeBox";
import { StatusLabel } from "@/ui_kit/messages/StatusLabel";
import { EditorText } from "@/ui_kit/text/EditorText";
import { ProviderRows } from "../../providers/components/ProviderRows";
import { VerificationController } from "../../VerificationController";
import { readDocumentTypes } from "../readDocumentTypes";
import type { DocumentTypeOption } from "../verificationFileTypes";
import { AdditionalInformation } from "./AdditionalInformation";
import { IdentityNotice } from "./IdentityNotice";

const textOf = (name: string) => translate(`VERIFICATION.VERIFICATION_PICKER.${name}`);

interface Props {
  /** Ref of the section with the providers' checks, so that the page can scroll there. */
  readonly checks: Ref<View>;
}

/** Uploads any document that the site accepts: first its type, then a picture. */
export function DocumentForm({ checks }: Props) {
  const verification = useController(VerificationController);
  const { documents } = verification;
  const selected = useController(VerificationController, (it) => it.documents.selectedDocument);
  // An upload of whatever kind counts, since the controller runs one at a time. It locks the
  // fields, so that type and picture stay as they were sent.
  const isUploading = useController(
    VerificationController,
    (it) => it.documents.uploading !== undefined,
  );
  // The selector ignores the session it's given. Subscribing to the session makes the question
  // come up again when the profile changes.
  const isIncomplete = useController(UserSessionController, () =>
    verification.isPersonalInfoIncomplete(),
  );
  const document = usePickedDocument();
  const { file, remove } = document;
  // Brands with this setting take documents in step state 3 alone, the others in any state. In
  // state 7, for example, such a brand gets no types, so the notice appears and the send button
  // doesn't.
  const takesDocuments = useController(
    UserSessionController,
    ({ profile }) =>
      !verificationValues.takesDocumentsAfterFailure || profile.verification.activeStepState === 3,
  );
  const types = takesDocuments ? readDocumentTypes() : [];
  const isOpen = !isUploading && !isIncomplete;
  // The selection is held by the controller and not by this form, so it's cleared when the form
  // goes. Otherwise the next visit would start with the old type.
  useEffect(() => () => documents.setSelectedDocument(), [documents]);
  // Without types this is false and there's no button. `remove` is passed as the callback for a
  // taken file: after a refusal or a lost connection it isn't called, and the picture stays.
  const footer = types.length > 0 && (
    <PageFooter>
      <CustomButton
        style="secondary"
        text={translate("VERIFICATION.SEND")}
        isEnabled={!isIncomplete && selected !== undefined && file !== undefined}
        isLoading={isUploading}
        onTap={() => file && documents.uploadDocument(file, remove)}
      />
    </PageFooter>
  );
  // The providers' checks stand outside the choice between notice and fields, so they stay in
  // place for players who can't send documents.
  return (
    <>
      <FormBody actions={footer}>
        <View style={styles.parts}>
          <IdentityNotice />
          <Description />
          {accountValues.strictIdentityData && <AdditionalInformation />}
          {isIncomplete && (
            <NoticeBox
              isWarning
              text={translate("DOCUMENTS.PERSONAL_INFORMATION_REQUIRED")}
              link={{
                text: translate("VERIFICATION.OPEN_PROFILE"),
                onTap: () => openPage("PersonalInformationPage"),
                testID: "Documents_CompletePersonalInformation",
              }}
            />
          )}
          {types.length === 0 ? (
            <NoticeBox text={translate("VERIFICATION.NO_KINDS")} />
          ) : (
            <>
              <CustomOptionField
                label={textOf("SELECT_TITLE")}
                pageTitle={textOf("SELECT_DOCUMENT_TITLE")}
                hint={textOf("SELECT_DOCUMENT_HINT")}
                options={types}
                value={selected}
                labelOf={nameType}
                isSame={(one, other) => one.value === other.value}
                isEnabled={isOpen}
                onChanged={(type) => documents.setSelectedDocument(type)}
              />
              <PickedDocumentField
                label={textOf("SELECT_DOCUMENT_DESCRIPTION")}
                document={document}
                isEnabled={isOpen}
              />
            </>
          )}
          <ProviderRows ref={checks} />
        </View>
      </FormBody>
      {footer}
    </>
  );
}

/** The site may accept a type that this app has no name for. */
const nameType = ({ value, label }: DocumentTypeOption) =>
  label ? translate(label) : translate("VERIFICATION.NAMELESS_KIND", { number: `${value}` });

function Description() {
  const isVerified = useController(
    UserSessionController,
    ({ profile }) => profile.verification.isVerified,
  );
  // A verified player gets the verified ending on every brand. For others the brand decides: with
  // the setting the not-verified ending is added, without it the bare key is used.
  const key = "USER.USER_PAGE.DOCUMENTS.TAB.UPLOAD_DOCUMENTS.VERIFY.DESCRIPTION";
  const ending = isVerified ? "_PELLAVO_CI_VERIFIED" : "_PELLAVO_CI_NOT_VERIFIED";
  // Verified players get a text of their own: the general one asks for documents, which they don't have
  // to send.
  const hasEnding = isVerified || verificationValues.hasVerifiedDocumentsDescription;
  return (
    <>
      {isVerified && (
        <View style={styles.status}>
          <StatusLabel kind="done" text={translate("VERIFICATION.IS_VERIFIED")} />
        </View>
      )}
      <EditorText
        textKey={hasEnding ? `${key}${ending}` : key}
        onLink={(address) => handleAppLink(address)}
      />
    </>
  );
}

const styles = StyleSheet.create({
  parts: { gap: 16 },
  status: { paddingHorizontal: 8 },
});
