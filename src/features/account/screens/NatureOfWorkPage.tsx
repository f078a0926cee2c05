/*
 * Shows the player's occupation and salary level and lets them change either one. The saved pair
 * and its loading status come from NatureOfWorkController, while edits live in local state that
 * overrides the saved pair. The footer button hands the resulting pair to the controller, and once
 * its saved values match the edits, the local overrides are dropped.
 */
import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { cleanText, translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { PlayersOnly } from "@/features/auth/components/PlayersOnly";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { FormPage } from "@/page_frame/FormPage";
import { CustomButton } from "@/ui_kit/buttons/CustomButton";
import { CustomOptionField } from "@/ui_kit/fields/CustomOptionField";
import { PageFooter } from "@/ui_kit/frames/PageFooter";
import { PageContent } from "@/ui_kit/states/PageContent";
import { SkeletonBlock } from "@/ui_kit/states/SkeletonBlock";
import { AppText } from "@/ui_kit/text/AppText";
import { NatureOfWorkController } from "../occupation/NatureOfWorkController";
import { type OccupationOption, occupations } from "../occupation/occupations";
import { type SalaryLevel, salaryLevels } from "../occupation/salaryLevels";

/**
 * Adds the shared prefix, so textOf("NATURE_WORK.TITLE") looks up "SETTINGS.NATURE_WORK.TITLE".
 */
const textOf = (name: string) => translate(`SETTINGS.${name}`);

/** The player's occupation and income. */
export function NatureOfWorkPage() {
  const isLoggedIn = useController(UserSessionController, (session) => session.isLoggedIn);
  const controller = useController(NatureOfWorkController);
  const isSaving = useController(NatureOfWorkController, (it) => it.isSaving);
  const status = useController(NatureOfWorkController, (it) => it.info.status);
  // Only undefined counts as not known, so a value that is null would still show the form.
  const isKnown = useController(NatureOfWorkController, (it) => it.info.value) !== undefined;
  const { occupation: saved, salaryLevel: savedLevel } = controller;
  // What the player has changed on this page; unset while the saved value is selected.
  const [chosen, setChosen] = useState<OccupationOption>();
  const [chosenLevel, setChosenLevel] = useState<SalaryLevel>();
  // An edit wins over the saved value. Both can be undefined, and then the field has no selection.
  const occupation = chosen ?? saved;
  const level = chosenLevel ?? savedLevel;
  // Options are compared by their value or minimum, not as objects, so an equal option in another
  // object is no change. With nothing saved, the first pick already differs from undefined and
  // counts as one.
  const isOtherWork = occupation?.value !== saved?.value;
  const isOtherLevel = level?.minimum !== savedLevel?.minimum;
  // Returning the result of watch() lets React run it as the cleanup when the page closes.
  useEffect(() => controller.info.watch(), [controller]);
  // Drops an edit once it matches the saved value. If A is saved and the player saves B, the saved
  // value becomes B, the flag turns false and the edit is cleared. Otherwise B would stay as an
  // override and hide a later change of the saved value.
  useEffect(() => {
    if (!isOtherWork) setChosen(undefined);
    if (!isOtherLevel) setChosenLevel(undefined);
  }, [isOtherWork, isOtherLevel]);
  // Saving needs a difference and also both values. A player with a saved occupation but no salary
  // level can't save a new occupation until they pick a level too. The same test in onTap narrows
  // the types for save().
  const footer = (
    <PageFooter>
      <CustomButton
        style="secondary"
        text={textOf("NATURE_WORK.BUTTON")}
        isEnabled={(isOtherWork || isOtherLevel) && occupation !== undefined && level !== undefined}
        isLoading={isSaving}
        onTap={() => occupation && level && controller.save(occupation, level)}
      />
    </PageFooter>
  );
  // The button is left out until the player is logged in and their saved data is known, so nothing
  // can be saved over data that hasn't loaded.
  return (
    <FormPage title={textOf("NATURE_WORK.TITLE")} actions={isLoggedIn && isKnown && footer}>
      <PlayersOnly>
        <PageContent
          status={status}
          isEmpty={!isKnown}
          skeleton={<Skeleton />}
          empty={{ drawing: "person", title: textOf("NATURE_WORK.TITLE") }}
          onRetry={controller.info.load}
        >
          <View style={styles.fields}>
            <AppText color="textSecondary" style={styles.why}>
              {textOf("NATURE_WORK.WHY")}
            </AppText>
            <CustomOptionField
              label={textOf("NATURE_WORK.LABEL")}
              pageTitle={textOf("NATURE_WORK.PICKER.TITLE")}
              hint={textOf("NATURE_WORK.PICKER.HINT")}
              options={occupations}
              value={occupation}
              labelOf={({ label }) => cleanText(label)}
              isSame={(one, other) => one.value === other.value}
              isSearchable
              onChanged={setChosen}
            />
            <CustomOptionField
              label={textOf("SALARY_LEVEL.TITLE")}
              pageTitle={textOf("SALARY_LEVEL.PICKER.TITLE")}
              hint={textOf("SALARY_LEVEL.PICKER.HINT")}
              options={salaryLevels()}
              value={level}
              labelOf={({ label }) => cleanText(label)}
              isSame={(one, other) => one.minimum === other.minimum}
              onChanged={setChosenLevel}
            />
          </View>
        </PageContent>
      </PlayersOnly>
    </FormPage>
  );
}

const Skeleton = () => (
  <>
    <SkeletonBlock height={40} radius={5} style={styles.skeleton} />
    <SkeletonBlock height={40} radius={5} style={styles.skeleton} />
  </>
);

const styles = StyleSheet.create({
  fields: { gap: 16 },
  why: { paddingHorizontal: 8 },
  skeleton: { marginBottom: 36 },
});
