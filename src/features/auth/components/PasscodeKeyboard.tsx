/*
 * Draws a grid of three columns and four rows, and reports each key to its parent without keeping
 * any digits. Taps and hardware keys end in the same two callbacks, `onDigit` and `onDelete`. The
 * size of the keys follows from the window, so the grid adapts when the window changes.
 */
import { type ReactNode, useEffect, useEffectEvent } from "react";
import { StyleSheet, useWindowDimensions, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { watchKeys } from "@/core/platform/watchKeys";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { RtlMirror } from "@/ui_kit/frames/RtlMirror";
import { AppIcon, type IconName } from "@/ui_kit/pictures/AppIcon";
import { AppText } from "@/ui_kit/text/AppText";
import { useDigitRow } from "./useDigitRow";

interface Props {
  readonly onDigit: (digit: string) => void;
  readonly onDelete: () => void;
  /**
   * Hides the drawn delete key only. A hardware Backspace or Delete is reported in any case.
   */
  readonly canDelete: boolean;
  /** Without it, the keyboard has no key for biometrics. */
  readonly onBiometrics?: () => void;
}

/**
 * In the order of drawing: the first nine fill three rows, and "0" is placed separately in the
 * last. Hardware keys are checked against the same list.
 */
const digits = ["1", "2", "3", "4", "5", "6", "7", "8", "9", "0"];

/** The keyboard for a passcode. Also takes digits from a hardware keyboard. */
export function PasscodeKeyboard({ onDigit, onDelete, canDelete, onBiometrics }: Props) {
  const { width, height } = useWindowDimensions();
  const gridHeight = height > width ? height / 2 : height - 80;
  const flexDirection = useDigitRow();
  // Three quarters of the height, less two gaps, make three cells. In a window of 400 by 800, the
  // grid gets a height of 400 and a width of 300, so a cell is (300 - 8) / 3, about 97. Four rows
  // of these with their gaps are about 401 high.
  const cell = (gridHeight * 0.75 - 2 * gap) / 3;

  // Sees the callbacks of the latest render, although the keys are watched from the first one on.
  // A plain closure would keep the first `onDigit`, for which the entry is still empty, and each
  // digit would replace the one before.
  const press = useEffectEvent((key: string) => {
    if (digits.includes(key)) onDigit(key);
    else if (key === "Backspace" || key === "Delete") onDelete();
  });
  useEffect(() => watchKeys((key) => press(key)), []);

  const drawDigit = (digit: string) => (
    <Cell key={digit} size={cell}>
      <DigitKey digit={digit} onTap={() => onDigit(digit)} />
    </Cell>
  );
  // The width fits exactly three cells and two gaps, so the fourth wraps. The cells beside "0" are
  // drawn even without a key in them, which keeps "0" in the middle.
  return (
    <View style={[styles.grid, { flexDirection, width: cell * 3 + 2 * gap }]}>
      {digits.slice(0, 9).map(drawDigit)}
      <Cell size={cell}>
        {onBiometrics && (
          <IconKey
            icon="fingerprint"
            label={translate("SETTINGS.SECURITY.BIOMETRIC")}
            onTap={onBiometrics}
          />
        )}
      </Cell>
      {drawDigit("0")}
      <Cell size={cell}>
        {canDelete && (
          <IconKey
            icon="backspace"
            label={translate("SECURITY.PASSCODE_PAGE.DELETE")}
            onTap={onDelete}
          />
        )}
      </Cell>
    </View>
  );
}

/**
 * The padding scales with the cell: one of 96 has 12 on each side and leaves 72 for the key.
 */
const Cell = ({ size, children }: { readonly size: number; readonly children: ReactNode }) => (
  <View style={{ width: size, height: size, padding: size / 8 }}>{children}</View>
);

function DigitKey({ digit, onTap }: { readonly digit: string; readonly onTap: () => void }) {
  const { surfaceVariant } = useAppTheme();
  return (
    <CustomTapArea
      onTap={onTap}
      hitSlop={8}
      testID={`Keyboard_buildKeyboardDigit_${digit}`}
      style={[styles.key, { backgroundColor: surfaceVariant }]}
    >
      <AppText size="display" weight={600} maxFontSizeMultiplier={1.2}>
        {digit}
      </AppText>
    </CustomTapArea>
  );
}

interface IconKeyProps {
  readonly icon: IconName;
  readonly label: string;
  readonly onTap: () => void;
}

const IconKey = ({ icon, label, onTap }: IconKeyProps) => (
  <CustomTapArea label={label} onTap={onTap} hitSlop={8} style={styles.key}>
    {/* `AppIcon` mirrors the delete key in right-to-left languages. This undoes it, since the digits that the key points at aren't mirrored. */}
    <RtlMirror>
      <AppIcon name={icon} size={32} />
    </RtlMirror>
  </CustomTapArea>
);

/**
 * Part of both the computed width and the grid's style. If the two differed, the columns would no
 * longer fit the width.
 */
const gap = 4;

const styles = StyleSheet.create({
  grid: { flexWrap: "wrap", gap },
  key: { flex: 1, alignItems: "center", justifyContent: "center", borderRadius: 999 },
});
