import type { ReactNode } from 'react';
import { WebView } from 'react-native-webview';
import { isWebAddress, mayRequest, sandboxOf, type WebPageProps } from './pageRules';

/** Fills its parent. The page gets no bridge to the app, and none of the phone's files. */
export function WebPage(props: WebPageProps): ReactNode {
  const { url, title, runsScripts = false, onNavigate } = props;
  if (!isWebAddress(url)) return null;
  return (
    <WebView
      source={runsScripts ? { uri: url } : { html: sandboxOf(url) }}
      accessibilityLabel={title}
      javaScriptEnabled={runsScripts}
      domStorageEnabled={runsScripts}
      allowFileAccess={false}
      bounces={false}
      startInLoadingState
      // The library hands whatever is not on this list to another app, unasked.
      originWhitelist={['*']}
      // A link for a new window would not be asked about.
      setSupportMultipleWindows={false}
      onShouldStartLoadWithRequest={(request) => mayRequest(request, props)}
      onNavigationStateChange={(state) => onNavigate?.(state.url)}
    />
  );
}
