import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { Provider } from 'react-redux';
import { SafeAreaProvider, SafeAreaView } from '@/platform/common/libraries';
import { KeyboardProvider } from '@/platform/controls/keyboard';
import { isIos, setsTextOnce } from '@/platform/device';
import { store } from '@/services/store/store';
import { Theme, useThemeFonts } from '@/theme';
import { ConfirmationHost, SnackBarHost } from '@/widgets';
import { useEdgeColor } from '@/widgets/frames/screenEdges';
import { ErrorBoundary } from './ErrorBoundary';
import { GalleryHost } from './GalleryHost';
import { LiveClassPopupHost } from './LiveClassPopupHost';
import { RootNavigator } from './navigator/RootNavigator';
import { catchUpAfterBreaks } from './startup/catchUp';
import { startUp } from './startup/startUp';
import { ForceUpdateScreen } from './updates/ForceUpdateScreen';
import { InAppUpdateListener } from './updates/InAppUpdateListener';
import { UpdateAvailableModal } from './updates/UpdateAvailableModal';
import { useUpgradeDetail } from './updates/useUpgradeDetail';

export function AppRoot() {
  // In a browser only the picture waits for the fonts: the loading screen's request goes out meanwhile.
  const hasFonts = useThemeFonts();
  useEffect(startUp, []);
  useEffect(catchUpAfterBreaks, []);
  const mayDraw = hasFonts || !setsTextOnce();
  const upgrade = useUpgradeDetail();
  const edgeColor = useEdgeColor();

  return (
    <SafeAreaProvider>
      <KeyboardProvider>
        <Provider store={store}>
          <SafeAreaView style={[styles.page, { backgroundColor: edgeColor }]}>
            <View style={[styles.page, !hasFonts && styles.unseen]}>
              <ErrorBoundary>
                {mayDraw && <Screens {...upgrade} />}
                <GalleryHost />
              </ErrorBoundary>
              {mayDraw && <SnackBarHost />}
            </View>
          </SafeAreaView>
        </Provider>
      </KeyboardProvider>
    </SafeAreaProvider>
  );
}

/** Android's store has an update flow of its own; on an iPhone the app itself asks. */
function Screens({
  isForceUpdate,
  isShowUpgrade,
  appVersion,
  setUpgradeVisible,
}: ReturnType<typeof useUpgradeDetail>) {
  if (isIos() && isForceUpdate) return <ForceUpdateScreen appVersion={appVersion} />;
  return (
    <>
      <RootNavigator />
      <LiveClassPopupHost />
      {isIos() ? (
        <UpdateAvailableModal modalVisible={isShowUpgrade} setUpgradeVisible={setUpgradeVisible} />
      ) : (
        <InAppUpdateListener isForceUpdate={isForceUpdate} isShowUpgrade={isShowUpgrade} />
      )}
      <ConfirmationHost />
    </>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Theme.WHITE_COLOR },
  unseen: { opacity: 0 },
});
