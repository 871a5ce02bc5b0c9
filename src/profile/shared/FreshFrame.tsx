import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLoaded } from '@/services/hooks/useLoaded';
import { useOnReturn } from '@/services/navigation/screenHooks';
import { useNews } from '@/services/news';
import { Theme } from '@/theme';
import { LoadFrame, layout, Spinner } from '@/widgets';

/** `useLoaded` for a page of things to do, which are done elsewhere: it loads again on every return. */
export function useFresh<Data>(load: () => Promise<Data>) {
  const loaded = useNews(useLoaded(load));
  const [reloadsUnderWay, setReloadsUnderWay] = useState(0);

  async function reload() {
    setReloadsUnderWay((count) => count + 1);
    await loaded.reload();
    setReloadsUnderWay((count) => count - 1);
  }

  useOnReturn(reload);
  return { ...loaded, reload, isBusy: reloadsUnderWay > 0 };
}

type Props = Pick<ReturnType<typeof useFresh>, 'status' | 'message' | 'reload' | 'isBusy'> & {
  children: ReactNode;
};

/** While it is busy a spinner covers the page, which keeps its scroll position underneath. */
export function FreshFrame({ status, message, reload, isBusy, children }: Props) {
  return (
    <LoadFrame status={status} message={message} onRetry={reload}>
      <View style={layout.screen}>
        {children}
        {isBusy ? <Spinner size={25} style={styles.cover} /> : null}
      </View>
    </LoadFrame>
  );
}

const styles = StyleSheet.create({
  cover: { position: 'absolute', inset: 0, backgroundColor: Theme.PAGE_BACKGROUND },
});
