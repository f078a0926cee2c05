/*
 * Shows the player's personal data as a form and saves what they edit. ProfileEditController
 * supplies the form model, and the page stays in its loading state until the controller is ready.
 * The footer button and the form's own submit share one save function, which may first send the
 * player to the password field. The footer listens to the form model itself, so the page doesn't
 * have to.
 */
import { useEffect, useRef } from "react";
import { Keyboard, StyleSheet, type TextInput } from "react-native";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { useNotifier } from "@/core/state/useNotifier";
import { PlayersOnly } from "@/features/auth/components/PlayersOnly";
import { FormPage } from "@/page_frame/FormPage";
import { CustomButton } from "@/ui_kit/buttons/CustomButton";
import { PageFooter } from "@/ui_kit/frames/PageFooter";
import { PageContent } from "@/ui_kit/states/PageContent";
import { SkeletonBlock } from "@/ui_kit/states/SkeletonBlock";
import { PersonalInformationForm } from "../personal_data/components/PersonalInformationForm";
import type { PersonalInfoFormModel } from "../personal_data/PersonalInfoFormModel";
import { ProfileEditController } from "../personal_data/ProfileEditController";

const textOf = (name: string) => translate(`USER.USER_PAGE.PERSONAL_INFORMATION.${name}`);

/** The player's personal data, where they can edit some and verify their contacts. */
export function PersonalInformationPage() {
  const controller = useController(ProfileEditController);
  // Rows that exist before the controller is ready are held back, which keeps both the form and
  // the footer hidden.
  const form = useController(ProfileEditController, (it) => (it.isReady ? it.rows : undefined));
  // Missing rows count as empty, and so do rows that are all disabled.
  const isEmpty = useController(
    ProfileEditController,
    ({ rows }) => !rows?.rows.some(({ enabled }) => enabled),
  );
  // The footer needs at least one enabled row with an editor and no action. Rows that carry an
  // action don't bring up the save button on their own.
  const canChange = useController(ProfileEditController, ({ rows }) =>
    rows?.rows.some(({ enabled, editor, action }) => enabled && editor && !action),
  );
  const passwordInput = useRef<TextInput>(null);
  // A ref, not state, because the change needs no render and the next call of save must see it at
  // once.
  const isPasswordAsked = useRef(false);
  useEffect(() => controller.watch(), [controller]);

  const save = () => {
    // Focuses the password once, since its field may be below the screen. It isn't required, as some
    // sites don't need it.
    if (form?.password === "" && !isPasswordAsked.current) {
      // Set before focusing, so a second tap with the password still empty goes on to save.
      isPasswordAsked.current = true;
      return passwordInput.current?.focus();
    }
    Keyboard.dismiss();
    // The call isn't awaited, so isSaving right after it tells whether a save has begun. If none
    // has, the flag stays set and the next tap doesn't ask for the password again.
    controller.saveProfile();
    // Saving clears the password, so the next save may focus its field again.
    if (controller.isSaving) isPasswordAsked.current = false;
  };
  // The status here is just loading or loaded, never an error, which is why onRetry has nothing to
  // do.
  return (
    <FormPage title={textOf("TITLE")} actions={form && canChange && <Footer {...{ form, save }} />}>
      <PlayersOnly>
        <PageContent
          status={form ? "loaded" : "loading"}
          isEmpty={!form || isEmpty}
          skeleton={<Skeleton />}
          empty={{ drawing: "person", title: textOf("EMPTY") }}
          onRetry={() => undefined}
        >
          {form && <PersonalInformationForm {...{ form, passwordInput }} onSubmitted={save} />}
        </PageContent>
      </PlayersOnly>
    </FormPage>
  );
}

interface FooterProps {
  readonly form: PersonalInfoFormModel;
  readonly save: () => void;
}

/**
 * A component of its own because useNotifier needs a form, and hooks can't be called conditionally
 * in the page while the form is still undefined.
 */
function Footer({ form, save }: FooterProps) {
  const isSaving = useController(ProfileEditController, (it) => it.isSaving);
  const canSave = useNotifier(form, (it) => it.anyChanged && it.allValid);
  return (
    <PageFooter>
      <CustomButton
        testID="PersonalInformationForm_CustomButton_EDIT_PROFILE_BTN"
        style="secondary"
        text={textOf("EDIT_PROFILE_BTN")}
        isEnabled={canSave}
        isLoading={isSaving}
        onTap={save}
      />
    </PageFooter>
  );
}

const Skeleton = () =>
  Array.from({ length: 6 }, (_, index) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: they are all the same.
    <SkeletonBlock key={index} height={40} radius={5} style={styles.skeleton} />
  ));

const styles = StyleSheet.create({ skeleton: { marginBottom: 36 } });
