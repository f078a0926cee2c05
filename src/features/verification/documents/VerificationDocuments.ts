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

/** The kind of the running upload: a document that French law requires, or any other. */
type Upload = WantedDocumentKind | "document";

/** Called when the backend has the file. Until then the page keeps it, for the next try. */
type OnTaken = () => void;

/** The documents that players photograph and upload, and the state of their review. */
export class VerificationDocuments extends VerificationPart {
  /** Contains all pictures, so it's loaded only while a page shows it. */
  readonly list: BackendResource<readonly VerificationDocument[]>;
  selectedDocument?: DocumentTypeOption;
  /** The document's country, for the British check. */
  selectedCountry?: DocumentTypeOption<string>;
  /** The running upload. There's only one at a time, since pictures are large. */
  uploading?: Upload;
  /** The state of the review when the list was last requested. */
  private reviewWhenAsked = "";
  /** The list may lack a document that was sent after it was requested. */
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

  /** Call it while a page shows the documents. Several views share one request. Returns a disposer. */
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

  /**
   * Uploads the document for the check that British players have to pass. After that, the app doesn't
   * ask for it again until the next start.
   */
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
        // The list shows whether the document has arrived all the same.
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
   * Reloads the list if it's stale or the review has moved on. Never during a request: the pictures
   * would block a slow connection twice. Once all documents are accepted the review no longer matters,
   * unless the player has to verify their identity again.
   */
  private catchUp() {
    const { status, value } = this.list;
    if (isLoadPending(status)) return;
    const { isVerified } = this.verification.session.profile.verification;
    const isReviewOver = isVerified && value.length > 0 && value.every(isAccepted);
    const hasMoved = !isReviewOver && this.reviewWhenAsked !== this.readReview();
    if (this.isStale || hasMoved) this.list.refresh();
  }

  /** The part of the profile that shows the review's progress. The rest changes much more often. */
  private readReview(): string {
    const { isVerified, activeStep, activeStepState } =
      this.verification.session.profile.verification;
    return [isVerified, activeStep, activeStepState].join();
  }

  /** Frees the memory. The next visit shows the list at once, and reloads the pictures. */
  private dropPictures() {
    const list = this.list.value;
    // Also cancels a running request, whose answer would bring the pictures back.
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

  /** Also disposes of a finished request: otherwise it would keep the picture in memory. */
  private leaveUpload() {
    this.disposeOwned("upload");
    this.setUploading(undefined);
  }

  private setUploading(next: Upload | undefined) {
    this.uploading = next;
    this.notify();
  }
}

/**
 * Deletes copies of documents that the player has photographed or shared, also those of earlier runs.
 */
function clearUp() {
  for (const clear of [deleteSharedFiles, deletePickedImages]) {
    try {
      clear();
    } catch (error) {
      reportError(error, "copies of documents");
    }
  }
}
