/** Browsers show the field when it's entered. What takes room from the form after that may cover it. */
export const useFieldInSight = () => ({ onLayout: showField });

function showField() {
  const field = document.activeElement;
  if (!(field instanceof HTMLInputElement)) return;
  // With what may stand right below: its error.
  field.style.scrollMarginBottom = "64px";
  field.scrollIntoView({ block: "nearest" });
}
