import { StyleSheet, View } from 'react-native';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { navigate } from '@/services/navigation/NavigationService';
import { useIsInFront } from '@/services/navigation/screenHooks';
import { tellRefusalAs } from '@/services/network/changes';
import { showSnackBarMessage } from '@/services/snackBar';
import { Theme } from '@/theme';
import { Divider, SpinnerWithLabel, Text, TextBolder, Touchable } from '@/widgets';
import { confirmHired } from '../api';
import type { MessageProps } from './MessageHost';

/** The marketplace asks whether the student has started classes with the provider. */
export function HirePrompt(props: MessageProps) {
  const { item, seekerName, enquiryId, enquiryItem, updateStateOnBack } = props;
  const isInFront = useIsInFront();
  const [markHired, isMarking] = useSubmitOnce(async () => {
    await confirmHired(enquiryId);
    if (enquiryId !== undefined) updateStateOnBack?.({ id: enquiryId, type: 'archive' });
    showSnackBarMessage('positive', 'This enquiry has been marked as hired');
    if (isInFront()) navigate('Dashboard');
  }, tellRefusalAs('Unable to make student hired'));
  if (isMarking) return <SpinnerWithLabel label="Marking the enquiry as HIRED" />;

  const name = seekerName || 'the student';
  const asksAboutClasses = item.type === 'CONVERTED';
  const answers = {
    YES: asksAboutClasses
      ? () =>
          navigate('EnquiryConvertedOrNotPage', {
            enquiryItem: { ...enquiryItem, name: seekerName },
            updateStateOnBack,
          })
      : markHired,
    NO: () => navigate('EnquiryNotConvertedPage', { enquiryId, updateStateOnBack }),
  };
  return (
    <>
      <TextBolder variant="lead" style={styles.question}>
        {asksAboutClasses ? `Did ${name} start classes with you ?` : `Have you been hired by ${name}?`}
      </TextBolder>
      <View style={styles.answers}>
        {Object.entries(answers).map(([label, onPress]) => (
          <Touchable key={label} style={styles.answer} onPress={onPress}>
            <TextBolder variant="body" tone="link">
              {label}
            </TextBolder>
          </Touchable>
        ))}
      </View>
      <Divider />
      <Text variant="caption" style={styles.note}>
        Earn FREE coins & boost your Velscore by letting us know whenever student has agreed to start classes
        with you
      </Text>
    </>
  );
}

const styles = StyleSheet.create({
  question: { marginBottom: Theme.SPACE_SMALL, textAlign: 'center' },
  answers: { flexDirection: 'row', gap: 10, marginTop: 6, marginBottom: 12 },
  answer: {
    flex: 1,
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: Theme.WHITE_COLOR,
  },
  note: { marginTop: 8, lineHeight: 17, textAlign: 'center' },
});
