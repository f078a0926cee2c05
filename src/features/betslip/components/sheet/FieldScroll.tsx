import type { Ref } from "react";
import { ScrollView, type ScrollViewProps } from "react-native";
import { useFieldInSight } from "@/ui_kit/fields/useFieldInSight";

interface Props extends ScrollViewProps {
  readonly ref?: Ref<ScrollView>;
}

/** For a list with fields: the one in use stays above the keyboard. */
export function FieldScroll({ ref, onLayout, onScroll, ...rest }: Props) {
  const inSight = useFieldInSight();
  return (
    <ScrollView
      {...rest}
      {...inSight}
      ref={(view) => {
        if (inSight.ref) inSight.ref.current = view;
        if (typeof ref === "function") ref(view);
        else if (ref) ref.current = view;
      }}
      onLayout={(event) => {
        inSight.onLayout?.();
        onLayout?.(event);
      }}
      onScroll={(event) => {
        inSight.onScroll?.(event);
        onScroll?.(event);
      }}
    />
  );
}
