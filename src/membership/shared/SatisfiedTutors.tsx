import { ScrollView, StyleSheet, View } from 'react-native';
import { Icon, Theme } from '@/theme';
import { layout, PersonAvatar, Text, TextBolder } from '@/widgets';
import type { SatisfiedTutor } from './api';

type Props = {
  heading: string;
  /** From `loadSatisfiedTutors`. */
  tutors: SatisfiedTutor[] | undefined;
  showsEarnings?: boolean;
};

export function SatisfiedTutors({ heading, tutors = [], showsEarnings = true }: Props) {
  return (
    <View style={styles.strip}>
      <TextBolder role="heading" variant="subtitle" style={layout.centred}>
        {heading}
      </TextBolder>
      {showsEarnings ? (
        <Text variant="body" tone="muted" style={layout.centred}>
          Top Tutors earn ₹40,000 to ₹1,50,000 per month
        </Text>
      ) : null}
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        style={styles.list}
        contentContainerStyle={styles.tutors}
      >
        {tutors.map(({ name, imageUrl, location }) => (
          <View key={`${name} ${location}`} style={styles.tutor}>
            <PersonAvatar name={name} imageUrl={imageUrl} size={50} style={styles.photo} />
            <TextBolder variant="note" numberOfLines={1}>
              {name}
            </TextBolder>
            {location ? (
              <View style={styles.place}>
                <Icon name="location" size={13} color={Theme.TEXT_LIGHT_COLOR} />
                <Text variant="caption" tone="faint" numberOfLines={1} style={layout.shrink}>
                  {location}
                </Text>
              </View>
            ) : null}
          </View>
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  strip: { gap: Theme.SPACE_SMALL, paddingVertical: Theme.SPACE_MEDIUM },
  // From edge to edge of the page, whose margin the first and the last tutor keep.
  list: { flexGrow: 0, marginTop: Theme.SPACE_MEDIUM, marginHorizontal: -Theme.SPACE_XLARGE },
  tutors: { paddingHorizontal: Theme.SPACE_LARGE },
  tutor: { width: 104, alignItems: 'center', paddingHorizontal: Theme.SPACE_SMALL },
  photo: { marginBottom: Theme.SPACE_SMALL, borderWidth: 1, borderColor: Theme.HAIRLINE_COLOR },
  place: { maxWidth: '100%', flexDirection: 'row', alignItems: 'center', gap: 2 },
});
