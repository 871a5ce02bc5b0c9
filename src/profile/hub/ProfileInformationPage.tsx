import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { loadInternationalTutor } from '@/services/account/api';
import { useAccount } from '@/services/account/storedAccount';
import { useLoaded } from '@/services/hooks/useLoaded';
import { openUrl } from '@/services/links/InAppBrowser';
import { navigate } from '@/services/navigation/NavigationService';
import { useHeader, useOnReturn } from '@/services/navigation/screenHooks';
import { useNews } from '@/services/news';
import { Palette, Pictures, Theme } from '@/theme';
import { ChecklistRow, LinkText, LoadFrame, layout, TextBolder } from '@/widgets';
import { loadSchools } from '../schools/api';
import { PageHeading } from '../shared/PageHeading';
import { loadSections } from './api';
import { type CardTarget, profileCardsOf } from './profileCards';

export function ProfileInformationPage() {
  useHeader({ title: 'Profile Information' });
  const { isCompany } = useAccount();
  const sections = useNews(useLoaded(loadSections));
  const schools = useNews(useLoaded(loadSchools));
  const { data: home } = useLoaded(loadInternationalTutor);
  const reload = () => Promise.all([sections.reload(), schools.reload()]);
  useOnReturn(reload);

  const cards = profileCardsOf({
    sections: sections.data ?? {},
    isCompany,
    schoolNames: (schools.data ?? []).map(({ name = '' }) => name),
    country: home?.isInternationalTutor ? home.country?.name : undefined,
  });

  return (
    <LoadFrame status={sections.status} message={sections.message} onRetry={reload}>
      <ScrollView style={styles.page}>
        <PageHeading
          title="Profile Information"
          text="Update your information as it appears on Brivolo Profile."
        />
        <View style={styles.tip}>
          <Image source={Pictures.tip_of_day} style={styles.bulb} />
          <TextBolder variant="note" style={layout.fill}>
            Do you want to have a better looking profile? Brivolo Team can help!!{' '}
            <LinkText inline onPress={() => openUrl('/provider/providerProfileEnrichment')}>
              Learn More
            </LinkText>
          </TextBolder>
        </View>
        {cards.map(({ key, target, ...card }) => (
          <ChecklistRow
            key={key}
            {...card}
            {...(key === 'brivolo_profile' && { mark: 'none', style: styles.lastCard })}
            onPress={() => target && open(target)}
          />
        ))}
      </ScrollView>
    </LoadFrame>
  );
}

function open(target: CardTarget) {
  if ('route' in target) navigate(target.route);
  else void openUrl(target.path);
}

const styles = StyleSheet.create({
  page: { backgroundColor: Theme.LIST_BACKGROUND_COLOR },
  tip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Theme.SPACE_LARGE,
    paddingHorizontal: Theme.SPACE_XLARGE,
    paddingVertical: Theme.SPACE_LARGE,
    backgroundColor: Palette.paleBlue,
  },
  bulb: { width: 25, height: 25 },
  lastCard: { backgroundColor: Theme.TRANSPARENT },
});
