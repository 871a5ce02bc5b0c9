import { layout, TextBolder, type TextProps } from '@/widgets';

export function StepTitle(props: Omit<TextProps, 'style'>) {
  return <TextBolder role="heading" variant="title" style={layout.centred} {...props} />;
}
