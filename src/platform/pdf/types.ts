export interface PdfProps {
  uri: string;
  title: string;
  /** The page that draws a PDF, on the server. */
  viewer: string;
  /** Its pages are there, or can't be shown. */
  onEnd: (isShown: boolean) => void;
}
