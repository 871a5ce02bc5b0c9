import { applicationId } from 'expo-application';
import type { ReactNode } from 'react';
import { WebView } from 'react-native-webview';
import { isWebAddress, mayRequest, sandboxOf, type WebPageProps } from './pageRules';

/** A web view names nobody by itself, and the course videos' service plays only for an app that gives its id so. */
const headers = { Referer: `https://${applicationId}` };

/** Fills its parent. The page gets no bridge to the app, and none of the phone's files. */
export function WebPage(props: WebPageProps): ReactNode {
  const { url, title, runsScripts = false, onNavigate } = props;
  if (!isWebAddress(url)) return null;
  return (
    <WebView
      source={runsScripts ? { uri: url, headers } : { html: sandboxOf(url) }}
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
