/*
 * Lets a player pick a document type, a country and a file, and uploads them together. The type,
 * the country and the progress of the upload live in the `documents` part of the verification
 * controller, so they outlast this form; the picked file belongs to the form. The outer component
 * remounts the form for each player, and the form resets the shared type when it opens and when it
 * closes.
 */
import { useEffect, useMemo } from "react";
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { PlayersOnly } from "@/features/auth/components/PlayersOnly";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { FormPage } from "@/page_frame/FormPage";
import { CustomButton } from "@/ui_kit/buttons/CustomButton";
import { CustomOptionField } from "@/ui_kit/fields/CustomOptionField";
import { PickedDocumentField } from "@/ui_kit/fields/PickedDocumentField";
import { usePickedDocument } from "@/ui_kit/fields/usePickedDocument";
import { PageFooter } from "@/ui_kit/frames/PageFooter";
import { AppText } from "@/ui_kit/text/AppText";
import { documentCountries } from "../documents/documentCountries";
import {
  type DocumentTypeOption,
  truNarrativeDocumentTypes,
} from "../documents/verificationFileTypes";
import { VerificationController } from "../VerificationController";

const textOf = (name: string) => translate(`TRUNARRATIVE.${name}`);

/** Uploads the one document that British players have to send. */
export function UkDocumentCheckPage() {
  const playerId = useController(UserSessionController, (session) => session.playerId);
  // The key clears the form for the next player.
  return <Form key={playerId} />;
}

function Form() {
  // The three selectors below subscribe to single values of `documents`, while this reference is
  // used to call its methods.
  const { documents } = useController(VerificationController);
  const type = useController(VerificationController, (it) => it.documents.selectedDocument);
  const country = useController(VerificationController, (it) => it.documents.selectedCountry);
  // While this is true the fields are disabled, so the type, country and file on screen stay those
  // being sent.
  const isUploading = useController(
    VerificationController,
    (it) => it.documents.uploading !== undefined,
  );
  const document = usePickedDocument();
  // `file` is undefined until a document is picked. `remove` goes to the upload along with the
  // file, so that the form's picked document can be cleared from there.
  const { file, remove } = document;
  // Built once per mount, because every name has to be translated and sorted. Each mount makes new
  // option objects, while the selected country may come from an earlier list; that's why the
  // country field compares options by `value` and not by identity.
  const countries = useMemo(listCountries, []);
  useEffect(() => {
    // Clears the selected type: the page for all documents may be open below, and its types have other
    // numbers.
    documents.setSelectedDocument();
    // Keeps a type chosen here from being found by the page below. The country isn't touched on
    // entry or exit.
    return () => documents.setSelectedDocument();
  }, [documents]);
  // Sending needs all three parts. The check of `file` in `onTap` repeats the button's condition
  // because the upload takes a file that is surely there.
  const footer = (
    <PageFooter>
      <CustomButton
        style="secondary"
        text={translate("VERIFICATION.SEND")}
        isEnabled={type !== undefined && country !== undefined && file !== undefined}
        isLoading={isUploading}
        onTap={() => file && documents.uploadTruNarrativeDocument(file, remove)}
      />
    </PageFooter>
  );
  return (
    <FormPage title={textOf("TITLE_UK")} actions={footer}>
      <PlayersOnly>
        <View style={styles.fields}>
          <AppText color="textSecondary" style={styles.words}>
            {textOf("DESCRIPTION_UK")}
          </AppText>
          <CustomOptionField
            label={textOf("PICKER.DOCUMENT_TITLE")}
            hint={textOf("PICKER.DOCUMENT_HINT")}
            options={truNarrativeDocumentTypes}
            value={type}
            labelOf={({ label }) => translate(label)}
            isEnabled={!isUploading}
            onChanged={(next) => documents.setSelectedDocument(next)}
          />
          <CustomOptionField
            label={textOf("PICKER.COUNTRY_TITLE")}
            hint={textOf("PICKER.COUNTRY_HINT")}
            options={countries}
            value={country}
            labelOf={({ label }) => translate(label)}
            isSame={(one, other) => one.value === other.value}
            isSearchable
            isEnabled={!isUploading}
            onChanged={(next) => documents.setSelectedCountry(next)}
          />
          <PickedDocumentField
            label={textOf("BUTTON.CHOOSE_FILE_TITLE")}
            document={document}
            isEnabled={!isUploading}
          />
        </View>
      </PlayersOnly>
    </FormPage>
  );
}

/** Sorted by their names in the player's language. */
function listCountries(): readonly DocumentTypeOption<string>[] {
  // Pairs each country with its translated name, just for sorting. A code `XX` gets the label
  // `REGISTRATION.COUNTRY.XX`, which the field translates again when it shows the option.
  const named = documentCountries.map((value) => {
    const label = `REGISTRATION.COUNTRY.${value}`;
    return { country: { value, label }, name: translate(label) };
  });
  // `sort` changes the array in place. Here that is the new one from `map`, so the shared
  // `documentCountries` keeps its order.
  return named.sort((a, b) => (a.name < b.name ? -1 : 1)).map(({ country }) => country);
}

const styles = StyleSheet.create({ fields: { gap: 16 }, words: { paddingHorizontal: 8 } });
