/*
 * Draws the three stages of an update that the app downloads itself. AppUpdateController holds the
 * flags and the progress, findState turns the flags into one stage, and the stage picks the texts,
 * the drawing and the buttons. The buttons call back into the controller, whose notifications
 * bring the next stage.
 */
import { useContext } from "react";
import { StyleSheet, View } from "react-native";
import { SafeAreaInsetsContext } from "react-native-safe-area-context";
import { translate } from "@/core/localization/translate";
import { useNotifier } from "@/core/state/useNotifier";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { CustomButton } from "@/ui_kit/buttons/CustomButton";
import { PageFooter } from "@/ui_kit/frames/PageFooter";
import { EmptyStateView } from "@/ui_kit/states/EmptyStateView";
import { AppText } from "@/ui_kit/text/AppText";
import type { AppUpdateController } from "../AppUpdateController";

interface Props {
  readonly update: AppUpdateController;
  /** Missing if the player can't go on without the update. */
  readonly onNotNow?: () => void;
}

/** Shows the package while it's downloading, ready to install, or failed. */
export function PackageDownload({ update, onNotNow }: Props) {
  // Null without a provider above, hence the fallback to 0 in the padding.
  const insets = useContext(SafeAreaInsetsContext);
  // Selects the stage and not the progress, so that each percent concerns only Progress below.
  const state = useNotifier(update, findState);
  const [title, text] = texts[state];
  // Serves both the retry and the second download. The controller clears its flags and progress
  // first, so the view returns to "downloading" at once.
  const again = () => update.downloadUpdate();
  // Stays undefined without onNotNow, and then no stage offers a way past the update.
  const notNow = onNotNow && (
    <CustomButton
      style={state === "failed" ? "grey" : "transparent"}
      text={translate("APP_UPDATE_SYSTEM.NOT_NOW_BUTTON")}
      onTap={onNotNow}
    />
  );
  return (
    <>
      <EmptyStateView
        drawing={state === "failed" ? "plug" : "phone"}
        title={translate(`APP_UPDATE_SYSTEM.${title}`)}
        text={translate(`APP_UPDATE_SYSTEM.${text}`)}
      />
      {state === "downloading" && (
        <View style={{ paddingBottom: 12 + (insets?.bottom ?? 0) }}>
          <Progress update={update} />
          {notNow}
        </View>
      )}
      {state === "here" && notNow}
      {state === "here" && (
        <PageFooter>
          <CustomButton
            style="grey"
            text={translate("APP_UPDATE_SYSTEM.DOWNLOAD_AGAIN_BUTTON")}
            onTap={again}
          />
          <CustomButton
            style="secondary"
            text={translate("APP_UPDATE_SYSTEM.INSTALL_BUTTON")}
            allowsRapidTaps={false}
            onTap={() => update.installUpdate()}
          />
        </PageFooter>
      )}
      {state === "failed" && (
        <PageFooter>
          {notNow}
          <CustomButton
            style="secondary"
            takesLines
            text={translate("APP_UPDATE_SYSTEM.RETRY_BUTTON")}
            onTap={again}
          />
        </PageFooter>
      )}
    </>
  );
}

/**
 * For each stage, the last parts of the translation keys for the title and the text. Its keys are
 * also the type of the stage, so a new stage has to start here.
 */
const texts = {
  downloading: ["DOWNLOAD_UPDATE", "PLEASE_WAIT"],
  here: ["UPDATE_DOWNLOADED", "INSTALL_UPDATE"],
  failed: ["ERROR", "SOMETHING_WRONG"],
} as const;

/**
 * `failed` must be asked first: installUpdate sets readyToInstall before it opens the installer,
 * so after an error there both are true, and the other order would hide the failure. With neither
 * set, even before the download starts, the stage is "downloading".
 */
function findState({ failed, readyToInstall }: AppUpdateController): keyof typeof texts {
  if (failed) return "failed";
  return readyToInstall ? "here" : "downloading";
}

function Progress({ update }: Pick<Props, "update">) {
  // Stays at 0 if the server doesn't send the package's size, because downloadPackage then reports
  // no progress.
  const progress = useNotifier(update, (controller) => controller.progress);
  const { accent, chartTrack } = useAppTheme();
  // The controller has already rounded down to whole percents. Rounding here only mends the
  // multiplication: 0.29 * 100 gives 28.999999999999996, which has to show as 29.
  const percent = Math.round(progress * 100);
  return (
    <View style={styles.progress}>
      <View
        accessible
        role="progressbar"
        aria-label={translate("APP_UPDATE_SYSTEM.DOWNLOAD_UPDATE")}
        aria-valuenow={percent}
        aria-valuemin={0}
        aria-valuemax={100}
        style={[styles.line, { backgroundColor: chartTrack }]}
      >
        <View style={[styles.line, { width: `${percent}%`, backgroundColor: accent }]} />
      </View>
      <AppText size="small" weight={600} style={styles.percent}>{`${percent} %`}</AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  progress: { gap: 8, paddingHorizontal: 16 },
  line: { height: 4, borderRadius: 2 },
  percent: { alignSelf: "flex-end" },
});
