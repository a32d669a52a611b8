export interface PdfProps {
  /** Another one later is taken for a fresh address of the same file. */
  uri: string;
  title: string;
  /** The page that draws a PDF, on the server. */
  viewer: string;
  /** Its pages are there, or can't be shown. */
  onEnd: (isShown: boolean) => void;
}
