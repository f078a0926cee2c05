/*
 * Makes a text tappable as a link, with a touch area that reaches beyond the text, as a single
 * line is a small target.
 */
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { AppText } from "@/ui_kit/text/AppText";

interface Props {
  readonly text: string;
  readonly weight?: 500 | 600;
  readonly onTap: () => void;
  /**
   * Marks the text itself, not the tap area around it.
   */
  readonly testID?: string;
}

export const TextLink = ({ text, weight = 500, onTap, testID }: Props) => (
  <CustomTapArea role="link" hitSlop={12} onTap={onTap}>
    <AppText weight={weight} color="accentLink" testID={testID}>
      {text}
    </AppText>
  </CustomTapArea>
);
