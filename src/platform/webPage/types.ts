export interface WebPageProps {
  uri?: string;
  /** Wins over the address. */
  html?: string;
  title?: string;
  onLoad?: () => void;
}
