export interface CoverPictureProps {
  readonly source: string;
  readonly onError: () => void;
}
