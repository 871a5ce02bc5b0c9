// Native libraries that need no second form for the browser.
export { useFonts } from 'expo-font';
export { SafeAreaInsetsContext, SafeAreaProvider, SafeAreaView } from 'react-native-safe-area-context';
