/*
 * Picks the component for a field by its type and adds what depends on the surroundings: whether
 * the field is shown, how to scroll to it and which field comes next. The focus moves through
 * fieldFocus, so the fields of a step needn't know each other.
 */
import { useImperativeHandle, useRef } from "react";
import { Keyboard, type StyleProp, View, type ViewStyle } from "react-native";
import type { DynamicFormStep } from "@/core/forms/DynamicFormStep";
import type { FormFieldState } from "@/core/forms/FormFieldState";
import type { RegistrationForm } from "@/core/forms/RegistrationForm";
import { useNotifier } from "@/core/state/useNotifier";
import { scrollFieldIntoView } from "@/ui_kit/fields/useKeyboardAwareScroll";
import { focusField, useFieldFrame } from "./fieldFocus";
import { fieldViews } from "./fieldViews";

interface Props {
  readonly field: FormFieldState;
  readonly form: RegistrationForm;
  readonly step: DynamicFormStep;
  /** Doesn't apply while the field is hidden. */
  readonly style?: StyleProp<ViewStyle>;
}

/** Renders a field by its type; nothing while a condition hides it. */
export function FormFieldWrapper({ field, form, step, style }: Props) {
  const isShown = useNotifier(field, ({ isShown }) => isShown);
  const frame = useRef<View>(null);
  // Lets code that knows just the field scroll to it. While the field is hidden there is no view,
  // and the call does nothing.
  useImperativeHandle(useFieldFrame(field), () => ({
    scrollIntoView: () => frame.current && scrollFieldIntoView(frame.current),
  }));
  const Field = fieldViews[field.definition.settings.type];
  // A type without an entry in fieldViews renders nothing, just like a hidden field.
  if (!isShown || !Field) return null;
  const goOn = () => {
    // Looked up on submitting, not on rendering, so that it goes by the step's state at that
    // moment.
    const next = step.fieldAfter(field);
    if (next) focusField(next);
    else Keyboard.dismiss();
  };
  // Without collapsable={false}, Android may remove this plain view from the native hierarchy, and
  // there would be nothing to scroll to.
  return (
    <View ref={frame} collapsable={false} style={style}>
      <Field field={field} form={form} onNext={goOn} />
    </View>
  );
}
