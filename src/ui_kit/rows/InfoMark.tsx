import { showAlert } from "@/core/feedback/showAlert";
import { translate } from "@/core/localization/translate";
import { CustomTapArea } from "../buttons/CustomTapArea";
import { AppIcon } from "../pictures/AppIcon";

interface Props {
  /** What is explained, for screen readers. */
  readonly about: string;
  readonly text: string;
  /** Where the text is too long for a title itself. */
  readonly title?: string;
  /** For the statistics. */
  readonly onShown?: () => void;
  readonly testID?: string;
}

/** An explanation behind an icon. */
export const InfoMark = ({ about, text, title, onShown, testID }: Props) => (
  <CustomTapArea
    label={translate("FIELDS.MORE_INFORMATION", { field: about })}
    hitSlop={12}
    testID={testID}
    onTap={() => {
      if (title) showAlert(title, { subtitle: text });
      else showAlert(text);
      onShown?.();
    }}
  >
    <AppIcon name="info" size={20} color="iconSecondary" />
  </CustomTapArea>
);
