import { useState } from "react";
import { registrationValues } from "@/core/brand/registrationValues";
import { type EncodedFile, pickDocument } from "@/core/feedback/pickDocument";

export type PickedDocument = ReturnType<typeof usePickedDocument>;

/**
 * A document that the player photographs or picks. It's kept until `remove`, or until the page closes.
 */
export function usePickedDocument() {
  const extensions = registrationValues.documentExtensions;
  const [file, setFile] = useState<EncodedFile>();
  const [isPicking, setPicking] = useState(false);
  const choose = async () => {
    setPicking(true);
    const picked = await pickDocument(extensions);
    setPicking(false);
    if (picked) setFile(picked);
  };
  return { file, isPicking, extensions, choose, remove: () => setFile(undefined) };
}
