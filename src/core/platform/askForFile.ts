/** The browser's file picker, or its camera. `undefined` if the player cancels. */
export function askForFile(accept: string, isPhoto: boolean): Promise<File | undefined> {
  const input = document.createElement("input");
  input.type = "file";
  input.accept = accept;
  if (isPhoto) input.capture = "environment";
  return new Promise((resolve) => {
    input.onchange = () => resolve(input.files?.[0]);
    input.oncancel = () => resolve(undefined);
    input.click();
  });
}
