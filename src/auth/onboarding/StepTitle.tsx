import { StyleSheet } from 'react-native';
import { TextBolder, type TextProps } from '@/widgets';

export function StepTitle(props: Omit<TextProps, 'style'>) {
  return <TextBolder role="heading" variant="title" style={styles.title} {...props} />;
}

const styles = StyleSheet.create({ title: { textAlign: 'center' } });
