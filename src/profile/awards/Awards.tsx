import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { useLoaded } from '@/services/hooks/useLoaded';
import { openDirectLink, openUrl } from '@/services/links/InAppBrowser';
import { useHeader } from '@/services/navigation/screenHooks';
import { Icon, Pictures, Theme } from '@/theme';
import { LoadFrame, layout, Text, TextBolder, Touchable, touchLine } from '@/widgets';
import { type AwardItem, loadAwards } from './api';

const CRITERIA = [
  { text: 'You must have a Brivolo Certification', path: '/course2/getAllCertificationsCourses' },
  { text: 'Build a Strong Profile on Brivolo', path: '/register/velScoreLog' },
  { text: 'Gather a lot of reviews from your Students', path: '/invitation/newInvitation' },
];

const YEAR_WITH_DURATION = 2023;

export function Awards() {
  useHeader({ title: 'Awards' });
  const { data: awards = [], status, message, reload } = useLoaded(loadAwards);

  return (
    <ScrollView contentContainerStyle={styles.page}>
      <Text variant="lead">Use Brivolo awards to showcase your credibility.</Text>
      <View style={styles.awards}>
        <LoadFrame status={status} message={message} onRetry={reload}>
          {awards.map((award) => (
            <AwardCard key={`${award.awardLabel} ${award.downloadLink}`} {...award} />
          ))}
          {awards.length === 0 ? (
            <Text variant="lead" tone="faint" style={styles.none}>
              You have no Brivolo Awards,yet!
            </Text>
          ) : null}
        </LoadFrame>
      </View>
      <Text variant="body">
        Brivolo Excellence award is given out twice a year,based on the following criteria:
      </Text>
      <View>
        {CRITERIA.map(({ text, path }, place) => (
          <Touchable key={path} role="link" onPress={() => openUrl(path)} style={touchLine}>
            <Text variant="body" style={[layout.fill, layout.evenFigures]}>
              {`${place + 1}. `}
              <TextBolder variant="body" tone="link">
                {text}
              </TextBolder>
            </Text>
          </Touchable>
        ))}
      </View>
    </ScrollView>
  );
}

function AwardCard({ awardLabel, awardYear, duration, awardText, downloadLink }: AwardItem) {
  return (
    <View style={styles.card}>
      <Image source={Pictures.excellence_award} style={styles.picture} />
      <View style={layout.fill}>
        <TextBolder variant="lead">{awardLabel}</TextBolder>
        {awardYear === YEAR_WITH_DURATION ? (
          <Text variant="note" tone="muted">
            {duration}
          </Text>
        ) : null}
        <Text variant="note" tone="muted">
          {awardText}
        </Text>
        <Touchable role="link" onPress={() => openDirectLink(downloadLink)} style={touchLine}>
          <Icon name="download" size={18} color={Theme.SECONDARY_COLOR} />
          <TextBolder variant="body" tone="link">
            Download
          </TextBolder>
        </Touchable>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { gap: Theme.SPACE_XLARGE, padding: Theme.SPACE_XLARGE },
  awards: { gap: Theme.SPACE_LARGE },
  none: {
    paddingVertical: Theme.SPACE_XXLARGE,
    textAlign: 'center',
    borderBottomWidth: 1,
    borderColor: Theme.HAIRLINE_COLOR,
  },
  card: {
    flexDirection: 'row',
    gap: Theme.SPACE_LARGE,
    padding: Theme.SPACE_LARGE,
    borderWidth: 1,
    borderColor: Theme.HAIRLINE_COLOR,
    borderRadius: 10,
  },
  picture: { width: 90, height: 90 },
});
