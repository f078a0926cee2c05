/*
 * Draws one dialog card from its props: a title, then either a picture, plain text or a node of
 * the caller, and a button, checkbox and close icon that appear only when their callbacks are
 * given. HTML passes through `extractPopupImageOrText`, which yields a picture or text but not
 * both. The card keeps just the picture's ratio and the checkbox mark as state. It doesn't remove
 * itself: closing and remembering an answer are up to the callbacks.
 */
import { type ReactNode, useState } from "react";
import { ScrollView, StyleSheet, useWindowDimensions, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { useModalFocus } from "@/core/platform/useModalFocus";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { CustomButton } from "@/ui_kit/buttons/CustomButton";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { CustomCheckBox } from "@/ui_kit/choices/CustomCheckBox";
import { useFloatingShadow } from "@/ui_kit/frames/useFloatingShadow";
import { useIsNarrowScreen } from "@/ui_kit/frames/useIsNarrowScreen";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { SmartImageWidget } from "@/ui_kit/pictures/SmartImageWidget";
import { AppText } from "@/ui_kit/text/AppText";
import { extractPopupImageOrText } from "../extractPopupImageOrText";

interface Props {
  /**
   * Also the accessible name of the dialog and of the picture's tap area, so it matters even where
   * the picture says it all.
   */
  readonly title: string;
  /** HTML from the site. A picture in it takes the whole width. */
  readonly text?: string;
  /**
   * Has no effect when the HTML holds no picture or when `content` replaces it, as the tap area
   * isn't rendered then.
   */
  readonly onPictureTap?: () => void;
  /** Replaces the text. */
  readonly content?: ReactNode;
  /** The share of the screen's height that the content may take. */
  readonly heightFactor?: number;
  /** Without an action there is no button. */
  readonly onButton?: () => void;
  readonly buttonText?: string;
  /** Lets the player decline further showings. */
  readonly onDeclined?: (isDeclined: boolean) => void;
  /** Without it there is no close icon. */
  readonly onClose?: () => void;
}

/** The card of a popup: news and offers that the site shows over a page. */
export function PopupWidget(props: Props) {
  const { title, onPictureTap, content, onButton, onDeclined, onClose } = props;
  const { buttonText = translate("MESSAGES.DIALOG_ALERT_BUTTON") } = props;
  const { picture, text } = extractPopupImageOrText(props.text ?? "");
  // `content` wins over a picture found in the text. The flag also decides the title's side
  // padding and whether the close icon gets a disc behind it.
  const hasPicture = content === undefined && picture !== undefined;
  const colors = useAppTheme();
  const shadow = useFloatingShadow();
  const usualFactor = useIsNarrowScreen() ? 0.5 : 0.7;
  // Limits the picture or the scrolling part, not the whole card. In a window 800 high that is
  // 560, or 400 on a narrow screen; a `heightFactor` of 0.8 makes it 640 on both.
  const height = useWindowDimensions().height * (props.heightFactor ?? usualFactor);
  // Goes to the title's wrapper, whose `tabIndex` of -1 lets code focus it without making it a
  // stop for the Tab key.
  const firstFocus = useModalFocus();
  // Width divided by height. Until the picture has loaded, 1.5 reserves its place: 480 wide gives
  // 320 high, unless `maxHeight` is lower. `onLoaded` then sets the real ratio, but skips 0 and
  // NaN, which would give no usable height.
  const [aspectRatio, setAspectRatio] = useState(1.5);
  const [isDeclined, setDeclined] = useState(false);
  // Reports each change at once, not on closing. Unticking passes false, so the caller can take
  // back an earlier true.
  const decline = (next: boolean) => {
    setDeclined(next);
    onDeclined?.(next);
  };
  // The close area must stay the last child: it overlaps the picture's corner, and has to be
  // painted above it to be seen and tapped.
  return (
    <View
      role="dialog"
      aria-modal
      aria-label={title}
      style={[styles.card, shadow, { backgroundColor: colors.dialogFill }]}
    >
      {hasPicture && (
        <CustomTapArea label={title} onTap={onPictureTap} style={styles.frame}>
          <SmartImageWidget
            source={picture}
            fit="cover"
            onLoaded={(ratio) => ratio > 0 && setAspectRatio(ratio)}
            style={[styles.picture, { aspectRatio, maxHeight: height }]}
          />
        </CustomTapArea>
      )}
      <View style={styles.column}>
        <View ref={firstFocus} accessible tabIndex={-1}>
          <AppText
            size="display"
            weight={600}
            style={[styles.title, onClose && !hasPicture && styles.besideClose]}
            testID={`PopupWidget_widget.title_${title}`}
          >
            {title}
          </AppText>
        </View>
        {content !== undefined && (
          <ScrollView style={[styles.content, { maxHeight: height }]}>{content}</ScrollView>
        )}
        {content === undefined && Boolean(text) && (
          <ScrollView style={[styles.content, { maxHeight: height }]}>
            <AppText size="caption" color="textSecondary" style={styles.text}>
              {text}
            </AppText>
          </ScrollView>
        )}
        {onButton && (
          <CustomButton
            style="secondary"
            text={buttonText}
            onTap={onButton}
            testID="PopupWidget_DIALOG_ALERT_BUTTON"
          />
        )}
        {onDeclined && (
          <CustomCheckBox
            isSelected={isDeclined}
            onChanged={decline}
            label={translate("MESSAGES.POPUP.CHECKBOX")}
            labelTestID="PopupWidget_MESSAGES.POPUP.CHECKBOX"
          />
        )}
      </View>
      {onClose && (
        <CustomTapArea
          label={translate("MESSAGES.POPUP.CLOSE")}
          onTap={onClose}
          style={styles.close}
        >
          {hasPicture ? (
            <View style={[styles.disc, { backgroundColor: colors.bannerOddsFill }]}>
              <AppIcon name="close" size={16} color="onImage" />
            </View>
          ) : (
            <AppIcon name="close" color="iconSecondary" />
          )}
        </CustomTapArea>
      )}
    </View>
  );
}

/**
 * The card is at most as high as its parent, and `column` may shrink, so that the scrolling part
 * gives way first. `close` lies outside the layout; `besideClose` keeps a long title from running
 * beneath it. With the disc, its tap area is 28 + 2 × 10 = 48 wide.
 */
const styles = StyleSheet.create({
  card: { width: "100%", maxWidth: 480, maxHeight: "100%", borderRadius: 20 },
  // On a low screen, it shrinks in favour of the title and the button.
  content: { flexGrow: 0, flexShrink: 1 },
  frame: {
    overflow: "hidden",
    borderTopStartRadius: 20,
    borderTopEndRadius: 20,
  },
  picture: { height: "auto" },
  // Keeps the close icon visible on any picture.
  disc: {
    width: 28,
    height: 28,
    borderRadius: 14,
    alignItems: "center",
    justifyContent: "center",
    opacity: 0.7,
  },
  column: { flexShrink: 1, gap: 16, paddingHorizontal: 16, paddingBottom: 16 },
  title: { textAlign: "center", paddingTop: 24, paddingBottom: 8 },
  besideClose: { paddingHorizontal: 20 },
  text: { textAlign: "center", paddingHorizontal: 16, paddingBottom: 16 },
  close: { position: "absolute", top: 0, end: 0, padding: 10 },
});
