import { showAlert } from "@/core/feedback/showAlert";
import { translate } from "@/core/localization/translate";
import { CustomTapArea } from "../buttons/CustomTapArea";
import { AppIcon } from "../pictures/AppIcon";

interface Props {
  /** The subject, for screen readers. */
  readonly about: string;
  readonly text: string;
  /** Needed if the text is too long to serve as the title. */
  readonly title?: string;
  /** For analytics. */
  readonly onShown?: () => void;
  readonly testID?: string;
}

/** An icon that opens an explanation. */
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
