import { useNavigationState } from '@react-navigation/native';
import { useContext } from 'react';
import { Image, StyleSheet } from 'react-native';
import { NavigationService } from '@/services/navigation/NavigationService';
import type { HeaderPreset } from '@/services/navigation/routes';
import { type HeaderContent, ScreenContext, useCloseScreen } from '@/services/navigation/screenHooks';
import { Pictures } from '@/theme';
import { LogOutLink, TopBar } from '@/widgets';

/** The header that a route's row names, filled by the screen through `useHeader`. */
export function PresetHeader({ preset, onBack, ...content }: HeaderContent & { preset?: HeaderPreset }) {
  const { key } = useContext(ScreenContext);
  const isFirst = useNavigationState((state) => state.routes[0]?.key === key);
  const close = useCloseScreen();

  if (preset === 'noHeaderStyle') return null;
  if (preset === 'navigationOptionWithLogo') {
    const logo = (
      <Image
        source={Pictures.brivolo_logo}
        accessibilityLabel="Brivolo"
        resizeMode="contain"
        style={styles.logo}
      />
    );
    const wayOut = NavigationService.isHomeOpen() ? undefined : <LogOutLink />;
    return <TopBar beforeTitle={logo} right={content.right ?? wayOut} />;
  }
  return (
    <TopBar
      {...content}
      isFlat={preset === 'navigationOptionWithBackNoElevation'}
      onBack={onBack ?? (isFirst ? undefined : close)}
    />
  );
}

const styles = StyleSheet.create({ logo: { width: 110, height: 35 } });
