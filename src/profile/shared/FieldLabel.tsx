import { Text, TextBolder } from '@/widgets';

export function FieldLabel({ children, isNeeded }: { children: string; isNeeded?: boolean }) {
  return (
    <TextBolder>
      {children}
      {isNeeded ? <Text tone="error">*</Text> : null}
    </TextBolder>
  );
}
