import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { FormScrollProps } from '@/platform/controls/keyboard';
import { Theme } from '@/theme';
import { FormPage, LoadFrame, SectionCard } from '@/widgets';
import type { useEnquiry } from '../records/useEnquiry';

type Props = Pick<FormScrollProps, 'ref' | 'onScroll'> & {
  loads: ReturnType<typeof useEnquiry>;
  /** Whatever can be drawn from the records that have come. */
  children: ReactNode;
  bottomBar?: ReactNode;
};

/** The scrolling column of an enquiry page, with the loading and failed faces of its two records. */
export function EnquiryFrame({ loads: { header, detail, reload }, children, bottomBar, ...scroll }: Props) {
  if (!header.data) return <LoadFrame status={header.status} message={header.message} onRetry={reload} />;
  return (
    <View style={styles.page}>
      <FormPage edgeToEdge scrollEventThrottle={50} keyboardDismissMode="on-drag" {...scroll}>
        {children}
        {detail.data ? null : (
          <SectionCard style={styles.comingDetail}>
            <LoadFrame
              status={detail.status === 'failed' ? 'failed' : 'loading'}
              message={detail.message}
              onRetry={detail.reload}
            />
          </SectionCard>
        )}
      </FormPage>
      {bottomBar}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Theme.LIGHT_GREY_COLOR },
  comingDetail: { minHeight: 300 },
});
