/*
 * Shows one of two boxes of the same look, depending on whether there is a file name: a tap area
 * that asks for a file, or the chosen file with a button to remove it. No state is kept here, so
 * the box changes only when the form passes new props after `onChoose` or `onRemove`. Below the
 * box comes the error, or the accepted formats while there is neither a file nor an error.
 */
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { CustomTapArea } from "../buttons/CustomTapArea";
import { AppIcon } from "../pictures/AppIcon";
import { AppText } from "../text/AppText";
import { FieldError } from "./FieldError";
import { FieldLabel } from "./FieldLabel";

interface Props {
  readonly label: string;
  /** Name of the picked file. Without one, the field asks for a file. */
  readonly fileName?: string;
  /** Shown at the end, such as the file's size. */
  readonly detail?: string;
  /** Progress of the upload, from 0 to 1. */
  readonly progress?: number;
  /** Accepted formats and sizes, shown before a file is picked. */
  readonly accepted?: string;
  /**
   * An empty text counts as no error: the border keeps its usual colour and the accepted formats
   * stay visible.
   */
  readonly errorText?: string;
  readonly isEnabled?: boolean;
  readonly onChoose: () => void;
  /** Removes the file, or cancels its upload. */
  readonly onRemove: () => void;
  readonly testID?: string;
}

/** A field for a document or a photo. Only presentation: the form picks and uploads the file. */
export function FileField(props: Props) {
  const { label, fileName, accepted, errorText, isEnabled = true, onChoose } = props;
  const colors = useAppTheme();
  // Without an error the border has the colour of the fill. It's there all the same, so that an
  // error recolours it and doesn't move the content by a pixel.
  const border = errorText ? "inputErrorBorder" : "inputFill";
  const box = [styles.box, { backgroundColor: colors.inputFill, borderColor: colors[border] }];
  return (
    <View>
      <FieldLabel text={label} />
      {fileName === undefined ? (
        <CustomTapArea
          label={`${label}, ${translate("FILE_FIELD.CHOOSE")}`}
          isEnabled={isEnabled}
          hitSlop={2}
          onTap={onChoose}
          style={box}
          testID={props.testID}
        >
          <AppIcon name="upload" size={20} color="iconSecondary" />
          <AppText
            size="title"
            color={isEnabled ? "inputHint" : "inputDisabledText"}
            numberOfLines={1}
            maxFontSizeMultiplier={1.2}
            style={styles.text}
          >
            {translate("FILE_FIELD.CHOOSE")}
          </AppText>
        </CustomTapArea>
      ) : (
        <View style={box}>
          <ChosenFile {...props} fileName={fileName} />
        </View>
      )}
      <FieldError text={errorText} />
      {accepted !== undefined && fileName === undefined && !errorText && (
        <AppText size="caption" color="textSecondary" style={styles.accepted}>
          {accepted}
        </AppText>
      )}
    </View>
  );
}

/**
 * Returns a fragment, since its parts are laid out by the row of the surrounding box. The progress
 * line is the exception: it's positioned absolutely, along the bottom edge of that box.
 * `isEnabled` comes straight from the caller's props, without the default set in `FileField`.
 */
function ChosenFile({ fileName, progress, detail, isEnabled, onRemove }: Props) {
  const { accentText: backgroundColor } = useAppTheme();
  // A progress of 0.456 becomes 46, which serves as the text, the width of the line and the value
  // for screen readers. A progress of 0 is still an upload; only `undefined` means that there is
  // none.
  const percent = progress === undefined ? undefined : Math.round(progress * 100);
  // During an upload the percentage takes the place of the detail. At 100 it still does, until the
  // form leaves out `progress`.
  const end =
    percent === undefined ? detail : translate("FILE_FIELD.SENT", { percent: `${percent}` });
  return (
    <>
      <AppIcon name="document" size={20} color="iconSecondary" />
      <AppText size="title" numberOfLines={1} maxFontSizeMultiplier={1.2} style={styles.text}>
        {fileName}
      </AppText>
      {end !== undefined && (
        <AppText size="small" color="textSecondary" maxFontSizeMultiplier={1.2}>
          {end}
        </AppText>
      )}
      <CustomTapArea
        label={translate("FILE_FIELD.REMOVE", { file: fileName ?? "" })}
        isEnabled={isEnabled}
        hitSlop={2}
        onTap={onRemove}
        style={styles.cross}
      >
        <AppIcon name="close" size={20} color="iconSecondary" />
      </CustomTapArea>
      {percent !== undefined && (
        <View
          accessible
          role="progressbar"
          aria-label={fileName}
          aria-valuemin={0}
          aria-valuemax={100}
          aria-valuenow={percent}
          style={[styles.line, { width: `${percent}%`, backgroundColor }]}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  box: {
    height: 40,
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    paddingStart: 8,
    borderWidth: 1,
    borderRadius: 5,
  },
  text: { flex: 1 },
  cross: { width: 40, height: 40, alignItems: "center", justifyContent: "center" },
  line: { position: "absolute", start: 0, bottom: 0, height: 2, borderBottomStartRadius: 5 },
  accepted: { marginTop: 4, paddingHorizontal: 8 },
});
