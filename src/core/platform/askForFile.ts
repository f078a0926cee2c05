/** The browser's own way to choose a file, or to take a picture. Nothing when the player goes back. */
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
