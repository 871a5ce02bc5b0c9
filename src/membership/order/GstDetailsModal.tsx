import { PopupCard, ValueRow } from '@/widgets';

type Props = {
  visible: boolean;
  isIgst: boolean;
  igstValue: number;
  cgstValue: number;
  sgstValue: number;
  gstValue: number;
  toggleGstPopUp: () => void;
};

/** The percentages are fixed texts, whatever the order's rates. */
export function GstDetailsModal({ visible, isIgst, toggleGstPopUp, ...tax }: Props) {
  return (
    <PopupCard visible={visible} title="GST Details" onClose={toggleGstPopUp}>
      {isIgst ? (
        <ValueRow label="IGST @ 18%">{tax.igstValue}</ValueRow>
      ) : (
        <>
          <ValueRow label="CGST @ 9%">{tax.cgstValue}</ValueRow>
          <ValueRow label="SGST @ 9%">{tax.sgstValue}</ValueRow>
        </>
      )}
      <ValueRow label="GST @ 18%" isTotal>
        {tax.gstValue}
      </ValueRow>
    </PopupCard>
  );
}
