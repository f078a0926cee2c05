import { BackendResource } from "@/core/backend/BackendResource";
import { isLoadPending } from "@/core/backend/LoadStatus";
import type { Command } from "@/core/backend/protocol";
import { toOrderOutcome } from "@/core/backend/toOrderOutcome";
import { verificationValues } from "@/core/brand/verificationValues";
import { reportError } from "@/core/diagnostics/reportError";
import type { EncodedFile } from "@/core/feedback/pickDocument";
import { showAlert } from "@/core/feedback/showAlert";
import { translate } from "@/core/localization/translate";
import { closePage } from "@/core/navigation/closePage";
import { setIdentityDocumentsSent } from "@/core/navigation/openPendingUserActionPage";
import { deletePickedImages } from "@/core/platform/pickImage";
import { deleteSharedFiles } from "@/core/platform/sharedFiles";
import type { Disposer } from "@/core/state/Disposer";
import { explainFailure } from "../explainFailure";
import type { VerificationController } from "../VerificationController";
import { VerificationPart } from "../VerificationPart";
import {
  buildAddTruNarrativeClientDocsRequest,
  buildGetFranceImagesRequest,
  buildGetImagesRequest,
  buildSendDocumentRequest,
  buildSendFranceDocumentRequest,
} from "./documentRequests";
import type { WantedDocumentKind } from "./franceDocuments";
import {
  isAccepted,
  readFranceVerificationDocuments,
  readVerificationDocuments,
  type VerificationDocument,
} from "./VerificationDocument";
import type { DocumentTypeOption } from "./verificationFileTypes";

/** What is on its way: a document for one of the slots, or any other. */
type Upload = WantedDocumentKind | "document";

/** Called when the backend has the file. Until then the page keeps it, for the next try. */
type OnTaken = () => void;

/** The documents that players photograph and send, and what has become of them. */
export class VerificationDocuments extends VerificationPart {
  /** With all their pictures: loaded only while a page shows them. */
  readonly list: BackendResource<readonly VerificationDocument[]>;
  selectedDocument?: DocumentTypeOption;
  /** Where the document is from, for the British check. */
  selectedCountry?: DocumentTypeOption<string>;
  /** One at a time: they are large. */
  uploading?: Upload;
  /** How far it was when the documents were last asked for. */
  private reviewWhenAsked = "";
  /** The list that is there or on its way may lack a document that was sent since. */
  private isStale = false;
  private views = 0;

  constructor(verification: VerificationController) {
    super(verification);
    const isFrench = () => verificationValues.hasFrenchDocumentFlow;
    this.list = new BackendResource<readonly VerificationDocument[]>(
      verification.backend,
      () => {
        this.reviewWhenAsked = this.readReview();
        this.isStale = false;
        return isFrench() ? buildGetFranceImagesRequest() : buildGetImagesRequest();
      },
      (answer) =>
        isFrench() ? readFranceVerificationDocuments(answer) : readVerificationDocuments(answer),
      [],
      "photos",
    );
    this.include(this.list);
  }

  override start() {
    const { session } = this.verification;
    clearUp();
    this.own(session.addListener(() => this.catchUp()));
    this.own(this.list.addListener(() => this.catchUp()));
    const renew = () => this.list.status !== "loading" && this.list.refresh();
    this.own(session.follow({ onProfile: renew, onLogout: () => this.forget() }));
  }

  /** For as long as a page shows them. Its second view takes what the first has asked for. */
  readonly watchDocuments = (): Disposer => {
    this.views += 1;
    if (this.views === 1) this.own(this.list.watch(), "watch");
    return () => {
      this.views -= 1;
      if (this.views > 0) return;
      this.disposeOwned("watch");
      this.dropPictures();
    };
  };

  setSelectedDocument(document?: DocumentTypeOption) {
    this.selectedDocument = document;
    this.notify();
  }

  setSelectedCountry(country: DocumentTypeOption<string>) {
    this.selectedCountry = country;
    this.notify();
  }

  uploadDocument(file: EncodedFile, onTaken: OnTaken) {
    const { selectedDocument, verification } = this;
    if (!selectedDocument || verification.isPersonalInfoIncomplete()) return;
    const request = buildSendDocumentRequest(file, selectedDocument.value);
    this.upload(request, "document", () => this.onSent(onTaken));
  }

  uploadFranceDocument(file: EncodedFile, kind: WantedDocumentKind, onTaken: OnTaken) {
    const request = buildSendFranceDocumentRequest(file, kind);
    this.upload(request, kind, () => this.onSent(onTaken));
  }

  /** For the check that British players have to pass. The app asks for no more until it ends. */
  uploadTruNarrativeDocument(file: EncodedFile, onTaken: OnTaken) {
    const { selectedDocument, selectedCountry } = this;
    if (!selectedDocument || !selectedCountry) return;
    const { value: country } = selectedCountry;
    const request = buildAddTruNarrativeClientDocsRequest(country, file, selectedDocument.value);
    this.upload(request, "document", () => {
      setIdentityDocumentsSent();
      closePage("UkDocumentCheckPage");
      this.onSent(onTaken);
    });
  }

  private upload(request: Command, upload: Upload, onAccepted: () => void) {
    if (this.uploading) return;
    this.setUploading(upload);
    const dispose = this.verification.backend.request(request, (answered) => {
      this.leaveUpload();
      const outcome = toOrderOutcome(answered);
      if (outcome.status === "unknown") {
        // It may be in the list by now.
        this.renewList();
        return explainFailure(translate("VERIFICATION.UNKNOWN"));
      }
      const { answer, status } = outcome;
      if (status === "accepted" && String(answer.data.result) === "0") onAccepted();
      else explainFailure(answer.errorText || translate("CORVEX_ERRORS.DEFAULT"));
    });
    this.own(dispose, "upload");
  }

  private onSent(onTaken: OnTaken) {
    onTaken();
    this.renewList();
    showAlert(translate("VERIFICATION.OK_TITLE"), { style: "constructive" });
  }

  private renewList() {
    this.isStale = true;
    this.catchUp();
  }

  /**
   * Their pictures hold up all else on a weak line. So what changes while they come is asked for after
   * them, and no step of a review matters any more once all of them are accepted, unless the player has to
   * prove anew who they are.
   */
  private catchUp() {
    const { status, value } = this.list;
    if (isLoadPending(status)) return;
    const { isVerified } = this.verification.session.profile.verification;
    const isReviewOver = isVerified && value.length > 0 && value.every(isAccepted);
    const hasMoved = !isReviewOver && this.reviewWhenAsked !== this.readReview();
    if (this.isStale || hasMoved) this.list.refresh();
  }

  /** Each step of it shows in the profile, which changes much more often. */
  private readReview(): string {
    const { isVerified, activeStep, activeStepState } =
      this.verification.session.profile.verification;
    return [isVerified, activeStep, activeStepState].join();
  }

  /** The next look finds the list at once, and loads them anew. */
  private dropPictures() {
    const list = this.list.value;
    // An answer that is still on its way would bring them back.
    this.list.clear();
    this.list.replace(list.map((one) => ({ ...one, imageData: undefined })));
  }

  private forget() {
    this.leaveUpload();
    clearUp();
    this.isStale = false;
    this.reviewWhenAsked = "";
    this.list.clear();
    this.selectedDocument = undefined;
    this.selectedCountry = undefined;
    this.notify();
  }

  /** As long as its end is kept, so is the picture. */
  private leaveUpload() {
    this.disposeOwned("upload");
    this.setUploading(undefined);
  }

  private setUploading(next: Upload | undefined) {
    this.uploading = next;
    this.notify();
  }
}

/** Documents that the player has handed to other apps or photographed, in this run or an earlier one. */
function clearUp() {
  for (const clear of [deleteSharedFiles, deletePickedImages]) {
    try {
      clear();
    } catch (error) {
      reportError(error, "copies of papers");
    }
  }
}
