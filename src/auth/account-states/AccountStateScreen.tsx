import type { ReactNode } from 'react';
import { Image, type ImageSourcePropType, ScrollView, StyleSheet, View } from 'react-native';
import { useHeader } from '@/services/navigation/screenHooks';
import { Icon, Theme } from '@/theme';
import { Button, TextBolder } from '@/widgets';
import { Logo } from '../Logo';

type AccountStateScreenProps = {
  /** In the place of the information icon. */
  picture?: ImageSourcePropType;
  text: string;
  button?: { label: string; onPress(): void; isSubmitting?: boolean };
  children?: ReactNode;
};

const HEADER = { beforeTitle: <Logo style={{ width: 110, height: 35 }} /> };

/** Stands in the dashboard's place while the account cannot be used. */
export function AccountStateScreen({ picture, text, button, children }: AccountStateScreenProps) {
  useHeader(HEADER);
  return (
    <ScrollView contentContainerStyle={styles.page}>
      {picture ? (
        <Image source={picture} resizeMode="contain" style={styles.picture} />
      ) : (
        <View style={styles.disc}>
          <Icon name="info" size={50} color={Theme.LIGHT_TXT_COLOR} />
        </View>
      )}
      <TextBolder role="heading" variant="title" style={styles.text}>
        {text}
      </TextBolder>
      {button ? (
        <Button onPress={button.onPress} isSubmitting={button.isSubmitting} containerStyle={styles.button}>
          {button.label}
        </Button>
      ) : null}
      {children}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 12, padding: 28 },
  picture: { width: 200, height: 150, marginBottom: 8 },
  disc: { marginBottom: 8, padding: 22, borderRadius: 999, backgroundColor: Theme.LIGHT_GREY_COLOR },
  text: { maxWidth: 340, textAlign: 'center' },
  button: { width: '100%', maxWidth: 340, minHeight: 50, marginTop: 16 },
});
