/*
 * Lists the offered confirmation types as checkboxes over one shared
 * `ConfirmationTypesController`. A row toggles its id there, the header's reset clears the edited
 * types, and the footer saves them, so the parts pass no selection to each other. The page watches
 * the controller only if there are types to offer, and shows the empty state otherwise. Saving
 * also depends on the player's profile: it has to be loaded, and it has to contain a phone number.
 */
import { useEffect } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { askForPhoneNumber } from "@/core/feedback/askForPhoneNumber";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { PageHeader } from "@/page_frame/PageHeader";
import { CustomButton } from "@/ui_kit/buttons/CustomButton";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { CheckBoxMark } from "@/ui_kit/choices/CheckBoxMark";
import { PageFooter } from "@/ui_kit/frames/PageFooter";
import { NoticeBox } from "@/ui_kit/messages/NoticeBox";
import { ListRow } from "@/ui_kit/rows/ListRow";
import { repeat, SkeletonPage } from "@/ui_kit/skeletons/skeletonParts";
import { PageContent } from "@/ui_kit/states/PageContent";
import { SkeletonBlock } from "@/ui_kit/states/SkeletonBlock";
import { ConfirmationTypesController } from "../codes/ConfirmationTypesController";
import { offeredConfirmationTypes } from "../codes/confirmationTypes";
import { PlayersOnly } from "../components/PlayersOnly";
import { UserSessionController } from "../UserSessionController";

const textOf = (name: string) => translate(`USER.USER_PAGE.SMS_CONFIRMATION.${name}`);

/** Lets players choose which actions need a code by SMS. */
export function SmsConfirmationPage() {
  const controller = useController(ConfirmationTypesController);
  const status = useController(ConfirmationTypesController, (it) => it.savedTypes.status);
  // Tests only whether a value is there. An empty array would count as known too, and leave the
  // rows visible with nothing ticked.
  const isKnown = useController(ConfirmationTypesController, (it) => Boolean(it.savedTypes.value));
  // Looks at what is ticked, not at `hasChanges`: with one type ticked the header offers the
  // reset, with none it doesn't.
  const canReset = useController(ConfirmationTypesController, (it) => it.editedTypes.length > 0);
  const types = offeredConfirmationTypes();
  // With no types, nothing is watched, so the saved status might never change. The content then
  // gets "loaded" and empty instead, or it could stay on the skeleton.
  const isOffered = types.length > 0;
  // What `watch` returns becomes the cleanup of the effect, so it has to be returned, not just
  // called.
  useEffect(() => (isOffered ? controller.watch() : undefined), [controller, isOffered]);
  // `clearEdited` is passed as a plain reference and has to work without being called on the
  // controller.
  const reset = { text: translate("GENERAL.RESET"), onTap: controller.clearEdited };
  return (
    <View style={styles.page}>
      <PageHeader title={textOf("TITLE")} action={canReset ? reset : undefined} />
      <PlayersOnly>
        <PageContent
          status={isOffered ? status : "loaded"}
          isEmpty={!isOffered || !isKnown}
          skeleton={<Skeleton />}
          empty={{ drawing: "phone", title: textOf("NOTHING") }}
          onRetry={controller.savedTypes.load}
        >
          <ScrollView style={styles.page}>
            <View style={styles.notice}>
              <NoticeBox text={textOf("INFO")} />
            </View>
            {types.map(({ id, labelKey }) => (
              <ConfirmationTypeRow key={id} id={id} title={translate(labelKey)} />
            ))}
          </ScrollView>
          <Footer />
        </PageContent>
      </PlayersOnly>
    </View>
  );
}

const Skeleton = () => (
  <SkeletonPage style={styles.skeleton}>
    {repeat(6, () => (
      <SkeletonBlock height={32} radius={5} />
    ))}
  </SkeletonPage>
);

interface RowProps {
  readonly id: number;
  readonly title: string;
}

/**
 * Each row selects its own tick from `editedTypes`, so a tap needs no callback to the page:
 * `toggle` changes the list and the row reads it back.
 */
function ConfirmationTypeRow({ id, title }: RowProps) {
  const controller = useController(ConfirmationTypesController);
  const isChosen = useController(ConfirmationTypesController, (it) => it.editedTypes.includes(id));
  return (
    <CustomTapArea role="checkbox" aria-checked={isChosen} onTap={() => controller.toggle(id)}>
      <ListRow title={title} leading={<CheckBoxMark isSelected={isChosen} />} />
    </CustomTapArea>
  );
}

function Footer() {
  const controller = useController(ConfirmationTypesController);
  const hasChanges = useController(ConfirmationTypesController, (it) => it.hasChanges);
  const isSaving = useController(ConfirmationTypesController, (it) => it.isSaving);
  // Before the profile is loaded, an empty phone doesn't prove that the account has none. Save
  // waits for it, or the tap could ask for a number needlessly.
  const isPlayerKnown = useController(UserSessionController, (it) => it.isProfileLoaded);
  const phone = useController(UserSessionController, ({ profile }) => profile.personal.phone);
  // A tap on Save has two outcomes: with a phone it saves, and with "" it asks for a number and
  // sends nothing from here. The edited types stay in the controller meanwhile.
  return (
    <PageFooter>
      <CustomButton
        style="secondary"
        text={translate("GENERAL.SAVE")}
        isEnabled={hasChanges && isPlayerKnown}
        isLoading={isSaving}
        onTap={() => (phone ? controller.save() : askForPhoneNumber("SmsConfirmationPage"))}
      />
    </PageFooter>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  notice: { padding: 8 },
  skeleton: { gap: 16, padding: 16 },
});
