import { StyleSheet, View } from 'react-native';
import { TextVariants, Theme } from '@/theme';
import {
  BulletList,
  Button,
  ChecklistRow,
  DetailItem,
  FormFooter,
  FormPage,
  InputWithErrorBlock,
  LinkText,
  NoticeStrip,
  NumberedPoint,
  Pill,
  SectionCard,
  Text,
  useForm,
  ValueRow,
} from '..';
import { Sample } from './Sample';

const VARIANTS = Object.keys(TextVariants) as (keyof typeof TextVariants)[];
const STRIPS = ['info', 'warning', 'hint', 'trouble', 'account', 'plain', 'error'] as const;
const PILLS = ['grey', 'orange', 'green', 'red', 'blue', 'paleGreen', 'paleRed', 'paleBlue'] as const;
const STEPS = ['Message the student', 'Offer a demo class'];

export function PageSamples() {
  const form = useForm({ name: { validation: 'fullName' }, email: { validation: 'email' } });
  return (
    <>
      <Sample name="Text with a variant" inRow>
        {VARIANTS.map((variant) => (
          <Text key={variant} variant={variant}>
            {variant}
          </Text>
        ))}
      </Sample>
      <Sample name="NoticeStrip">
        {STRIPS.map((kind) => (
          <NoticeStrip key={kind} kind={kind} closable={kind === 'info' || kind === 'warning'}>
            A strip of the kind "{kind}". <LinkText inline>Learn more</LinkText>
          </NoticeStrip>
        ))}
      </Sample>
      <Sample name="Pill" inRow>
        {PILLS.map((tone) => (
          <Pill key={tone} label={tone} tone={tone} />
        ))}
        <Pill small label="small" tone="red" />
      </Sample>
      <Sample name="BulletList">
        <BulletList lines={STEPS} />
        <BulletList lines={STEPS} mark="check" bold />
        <BulletList lines={STEPS} mark="number" variant="note" tone="muted" />
      </Sample>
      <Sample name="ChecklistRow">
        <ChecklistRow title="Profile Photo" status="Pending" isMissing />
        <ChecklistRow title="E-mail" status="asha@brivolo.example" mark="tick" />
      </Sample>
      <Sample name="NumberedPoint">
        <NumberedPoint number={1} headline="Conduct free demo classes">
          <Text variant="body" tone="muted">
            Students book them in your available timings.
          </Text>
        </NumberedPoint>
      </Sample>
      <Sample name="SectionCard with ValueRow and DetailItem">
        <SectionCard rounded title="Order">
          <ValueRow label="500 coins">₹2,500</ValueRow>
          <ValueRow label="Tax">₹450</ValueRow>
          <ValueRow label="Total" isTotal>
            ₹2,950
          </ValueRow>
          <DetailItem label="Valid until">12 March</DetailItem>
        </SectionCard>
      </Sample>
      <Sample name="FormPage with FormFooter">
        <View style={styles.window}>
          <FormPage nestedScrollEnabled>
            <InputWithErrorBlock label="Name" {...form.field('name')} />
            <InputWithErrorBlock label="Email" {...form.field('email')} />
            <FormFooter>
              <Button onPress={() => form.validateInput()}>Save</Button>
            </FormFooter>
          </FormPage>
        </View>
      </Sample>
    </>
  );
}

const styles = StyleSheet.create({
  window: { height: 220, borderWidth: 1, borderColor: Theme.HAIRLINE_COLOR },
});
