import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { TUTOR_TYPE } from '@/services/account/constants';
import { useAccount } from '@/services/account/storedAccount';
import { isEmpty } from '@/services/isEmpty';
import { openUrl } from '@/services/links/InAppBrowser';
import { Icon, type IconName, Palette, Pictures, Theme } from '@/theme';
import { BulletList, LinkText, PopupCard, RemoteImage, TextBolder } from '@/widgets';
import { feeLevelText, nextFeeLevel, type Partner } from './partnerRules';
import { CollapsibleRow, Explained, Sentence } from './rowParts';

/** From the highest down. `eligibility` is the web page about reaching the next one. */
const PARTNER_LEVELS = [
  {
    type: TUTOR_TYPE.SUPER_TUTOR,
    name: 'Super Tutor',
    title: 'Super Tutor Partner',
    points: ['No flat fee while collecting Student Payment. Pay 20% of the amount collected.'],
  },
  {
    type: 'ASSURED',
    name: 'Top Tutor Partner',
    points: ['Higher Ranking and Visibility', 'Fastest Enquiry Alerts'],
  },
  {
    type: TUTOR_TYPE.TUTOR_PARTNER,
    name: 'Tutor Partner',
    eligibility: '/provider/eligibleForTopTutor',
    points: [
      'Get incoming demos',
      'Get Top-up coins every month',
      'Improved Ranking and Visibility',
      'Fastest Enquiry Alerts',
    ],
  },
  {
    type: TUTOR_TYPE.NEW_TUTOR,
    name: 'New Tutor Partner',
    eligibility: '/provider/eligibleForTutorPartner',
    points: ['Respond to enquiries', 'Undergo Training and Certification to Become Tutor Partner'],
  },
];

export function PartnerLevelRow({ tutorType }: Pick<Partner, 'tutorType'>) {
  const [showsLevels, setShowsLevels] = useState(false);
  const own = PARTNER_LEVELS.findIndex(({ type }) => type === tutorType);
  const { name, eligibility } = PARTNER_LEVELS[own] ?? {};
  return (
    <CollapsibleRow label="Partner Level" value={<Sentence>{name}</Sentence>}>
      <View>
        <TextBolder variant="body">Next Level</TextBolder>
        <Explained about="Partner Levels" onPress={() => setShowsLevels(true)}>
          {PARTNER_LEVELS[own - 1]?.name ?? '-'}
        </Explained>
        {eligibility ? (
          <LinkText variant="note" onPress={() => openUrl(eligibility)}>
            Check Eligibility
          </LinkText>
        ) : null}
      </View>
      <PopupCard
        visible={showsLevels}
        placement="full"
        title="Partner Levels"
        onClose={() => setShowsLevels(false)}
      >
        {PARTNER_LEVELS.map((level, place) => {
          const below = PARTNER_LEVELS[place + 1];
          return (
            <LevelCard
              key={level.type}
              title={level.title ?? level.name}
              isOwn={place === own}
              hasPhoto={own < 0 ? !below : place === own}
            >
              {below ? (
                <Sentence variant="note" tone="muted">
                  {below.name} +
                </Sentence>
              ) : null}
              <BulletList variant="note" lines={level.points} />
            </LevelCard>
          );
        })}
      </PopupCard>
    </CollapsibleRow>
  );
}

export function FeeLevelRow({ page }: Pick<Partner, 'page'>) {
  const [showsLevels, setShowsLevels] = useState(false);
  const { currentPackInfo, allPackDetails = [] } = page.currentPackDetails ?? {};
  if (isEmpty(currentPackInfo)) return null;
  const next = nextFeeLevel(page);
  return (
    <CollapsibleRow label="Fee Level" value={<Sentence>{feeLevelText(page)}</Sentence>}>
      {page.isV1toV2Migrated ? null : (
        <>
          <Sentence>{currentPackInfo?.description}</Sentence>
          {next ? (
            <View>
              <TextBolder variant="body">Next Level</TextBolder>
              <Explained about="Fee Levels" onPress={() => setShowsLevels(true)}>
                {next.type} ( {next.transactionFee}% Transaction fee)
              </Explained>
              <Sentence>
                {next.desc} {next.unit}
              </Sentence>
            </View>
          ) : null}
          <PopupCard
            visible={showsLevels}
            title="Fee Level"
            closeOnBackdrop={false}
            onClose={() => setShowsLevels(false)}
          >
            {allPackDetails.map(({ type, desc, transactionFee, currentLevl = false }) => (
              <LevelCard
                key={`${type} ${transactionFee}`}
                title={type}
                isOwn={currentLevl}
                hasPhoto={currentLevl}
              >
                <Fact icon="clock">{desc} Paid Hours Taught</Fact>
                <Fact icon="rupee">{transactionFee}% Transaction fee</Fact>
              </LevelCard>
            ))}
          </PopupCard>
        </>
      )}
    </CollapsibleRow>
  );
}

type LevelCardProps = { title: string | undefined; isOwn: boolean; hasPhoto: boolean; children: ReactNode };

function LevelCard({ title, isOwn, hasPhoto, children }: LevelCardProps) {
  const photo = useAccount().user?.memberPhotoURL || Pictures.Profile_icon2;
  return (
    <View style={[styles.card, isOwn && styles.own]}>
      <View style={styles.words}>
        <TextBolder variant="lead">{title}</TextBolder>
        {children}
      </View>
      {hasPhoto ? <RemoteImage source={photo} style={styles.photo} /> : <View style={styles.photo} />}
    </View>
  );
}

function Fact({ icon, children }: { icon: IconName; children: ReactNode }) {
  return (
    <View style={styles.fact}>
      <Icon name={icon} size={16} color={Theme.MEDIUM_TXT_COLOR} />
      <Sentence variant="note">{children}</Sentence>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    gap: Theme.SPACE_MEDIUM,
    marginTop: Theme.SPACE_MEDIUM,
    padding: Theme.SPACE_LARGE,
    borderLeftWidth: 4,
    borderLeftColor: Palette.levelEdge,
    borderTopRightRadius: 10,
    borderBottomRightRadius: 10,
    backgroundColor: Palette.levelPanel,
  },
  own: { borderLeftColor: Palette.ownLevelEdge, backgroundColor: Palette.ownLevel },
  words: { flex: 1, gap: Theme.SPACE_SMALL },
  photo: { width: 50, height: 50, borderRadius: 5 },
  fact: { flexDirection: 'row', alignItems: 'center', gap: 6 },
});
