import { CustomTapArea } from "../buttons/CustomTapArea";
import { CustomBadge } from "../messages/CustomBadge";
import { AppIcon } from "../pictures/AppIcon";
import { Spinner } from "../states/Spinner";
import { ListRow, type ListRowTexts } from "./ListRow";
import { RowValue } from "./RowValue";

interface Props extends ListRowTexts {
  readonly onTap: () => void;
  /** How it is set now: often the player needs no more. */
  readonly value?: string;
  /** How many new things wait behind it; 0 shows nothing. */
  readonly count?: number;
  readonly isEnabled?: boolean;
  /** What the tap began is still under way. */
  readonly isBusy?: boolean;
  /** It leads nowhere, but takes something away. */
  readonly isDestructive?: boolean;
  readonly testID?: string;
}

/** A row that leads on. All of it takes the tap. */
export function LinkRow(props: Props) {
  const { onTap, value, count = 0, testID, ...rest } = props;
  const { isEnabled = true, isBusy = false, isDestructive = false, ...texts } = rest;
  const red = isDestructive ? "errorText" : undefined;
  return (
    <CustomTapArea
      testID={testID}
      isEnabled={isEnabled && !isBusy}
      aria-busy={isBusy || undefined}
      // The next page takes a moment to cover it, and would open twice.
      allowsRapidTaps={false}
      onTap={onTap}
    >
      <ListRow {...texts} color={isEnabled ? red : "textSecondary"} iconColor={red}>
        {value !== undefined && <RowValue text={value} />}
        {count > 0 && <CustomBadge count={count} isSmall />}
        {isBusy && <Spinner size={16} />}
        {!isBusy && !isDestructive && (
          <AppIcon name="chevronForward" size={12} color="iconSecondary" />
        )}
      </ListRow>
    </CustomTapArea>
  );
}
