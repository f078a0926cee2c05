export interface CoverPictureProps {
  readonly source: string;
  /** "contain" shows the whole picture. */
  readonly fit?: "cover" | "contain";
  /** For pictures behind text. */
  readonly isBlurred?: boolean;
  readonly onError: () => void;
}
