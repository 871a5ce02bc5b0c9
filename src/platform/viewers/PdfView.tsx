import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import Pdf from 'react-native-pdf';

export type PdfViewProps = {
  /** A web address, encoded once, or the `uri` of a picked file. */
  url: string;
  /** For screen readers. */
  title: string;
  /** For a preview or a thumbnail. */
  firstPageOnly?: boolean;
  onError?: (error: unknown) => void;
};

/** Fills its parent. */
export function PdfView({ url, firstPageOnly = false, onError }: PdfViewProps): ReactNode {
  // The library trusts every certificate unless it is told not to.
  return (
    <Pdf
      source={{ uri: url }}
      trustAllCerts={false}
      singlePage={firstPageOnly}
      onError={onError}
      style={styles.pdf}
    />
  );
}

const styles = StyleSheet.create({ pdf: { flex: 1, alignSelf: 'stretch' } });
