export interface CoverPictureProps {
  readonly source: string;
  /** "contain" for pictures that stand free: they are seen whole. */
  readonly fit?: "cover" | "contain";
  /** Something lies over it that has to be read. */
  readonly isBlurred?: boolean;
  readonly onError: () => void;
}
