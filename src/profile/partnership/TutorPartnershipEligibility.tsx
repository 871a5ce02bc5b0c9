import { ScrollView, StyleSheet, View } from 'react-native';
import { openUrl } from '@/services/links/InAppBrowser';
import { navigate } from '@/services/navigation/NavigationService';
import { useHeader } from '@/services/navigation/screenHooks';
import { Theme } from '@/theme';
import { Button, ChecklistRow, layout, Text, TextBolder, TickOrArrow, Touchable } from '@/widgets';
import { FreshFrame, useFresh } from '../shared/FreshFrame';
import { loadEligibility, type PartnerEligibility } from './api';

const ITEM_COUNT = 7;
const REVIEWS_NEEDED = 5;
const MOVE_UP_PAGE = '/newRegister/migrateToStandardPartnership?from=migrateUpPartnership';

const UPLOAD = { done: 'Uploaded', open: 'Not Uploaded' };
const TASK = { done: 'Completed', open: 'Pending' };

export function TutorPartnershipEligibility() {
  useHeader({ title: 'Tutor Partnership' });
  const checklist = useFresh(loadEligibility);
  const model = checklist.data ?? {};

  return (
    <FreshFrame {...checklist}>
      <ScrollView>
        <Text variant="lead" style={styles.block}>
          Tutor partnership gives you higher visibility and allows students to book demo with you.
        </Text>
        {itemsOf(model).map(({ title, isDone, words, open }) => (
          <ChecklistRow
            key={title}
            title={title}
            status={isDone ? words.done : words.open}
            isMissing={!isDone}
            mark={isDone ? 'tick' : 'arrow'}
            onPress={open}
          />
        ))}
        <View style={styles.block}>
          <TextBolder variant="subtitle">Either of the following</TextBolder>
          <Alternative
            text="Learn how Brivolo Platform works"
            isDone={model.progressPercent === 100}
            onPress={() => navigate('BrivoloCourse')}
          />
          <Text variant="note" tone="faint">
            - or -
          </Text>
          <Alternative
            text="Complete Tutor Partner Training Session"
            isDone={model.trainingStatus?.name === 'ATTENDED'}
            onPress={() => navigate('CalendlyScreen')}
          />
        </View>
        {model.totalCount === ITEM_COUNT ? (
          <View style={[styles.block, styles.moveUp]}>
            <TextBolder variant="lead" style={layout.centred}>
              Congratulations! You are ready to become a Tutor Partner!
            </TextBolder>
            <Button onPress={() => openUrl(MOVE_UP_PAGE)}>Move up to Tutor Partner Level</Button>
          </View>
        ) : null}
      </ScrollView>
    </FreshFrame>
  );
}

function itemsOf(model: PartnerEligibility) {
  const { profilePhotoUploaded, profileTagline: tagline, reviewCount = 0 } = model;
  const profileTagline = typeof tagline === 'string' ? tagline : undefined;
  return [
    {
      title: 'Profile Photo',
      isDone: profilePhotoUploaded,
      words: UPLOAD,
      open: () => navigate('UploadPhotoPage'),
    },
    {
      title: 'Identity Document',
      isDone: model.identityDocumentUploaded,
      words: UPLOAD,
      open: () => navigate('IdentityDocument', { profilePhotoUploaded }),
    },
    {
      title: 'Profile Tagline',
      isDone: Boolean(tagline),
      words: TASK,
      open: () => navigate('ProfileTagline', { profileTagline }),
    },
    {
      title: 'Email Verification',
      isDone: model.emailVerification,
      words: TASK,
      open: () => navigate('EmailVerification', { isVerified: model.emailVerification }),
    },
    {
      title: 'Additional Classes you Teach',
      isDone: model.noAdditionalClasses,
      words: TASK,
      open: () => navigate('AdditionalClassesyouTeach'),
    },
    {
      title: 'Minimum 5 Positive Reviews',
      isDone: reviewCount >= REVIEWS_NEEDED,
      words: TASK,
      open: () => openUrl('/invitation/newInvitation'),
    },
  ];
}

function Alternative({ text, isDone, onPress }: { text: string; isDone: boolean; onPress: () => void }) {
  return (
    <Touchable onPress={onPress} style={styles.alternative}>
      <Text variant="body" style={layout.fill}>
        {text}
      </Text>
      <TickOrArrow isDone={isDone} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  block: { padding: Theme.SPACE_XLARGE, borderBottomWidth: 1, borderColor: Theme.HAIRLINE_COLOR },
  alternative: {
    minHeight: 44,
    paddingVertical: Theme.SPACE_MEDIUM,
    flexDirection: 'row',
    alignItems: 'center',
    gap: Theme.SPACE_XLARGE,
  },
  moveUp: { gap: Theme.SPACE_LARGE, borderBottomWidth: 0 },
});
