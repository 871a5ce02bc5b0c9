import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { loadMembership } from '@/services/account/api';
import { DateUtils } from '@/services/dates/DateUtils';
import { useLoaded } from '@/services/hooks/useLoaded';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { useHeader } from '@/services/navigation/screenHooks';
import { useNews } from '@/services/news';
import { Icon, type IconName, Palette, Theme } from '@/theme';
import { FormPage, LinkText, LoadFrame, NoticeStrip, Text, TextBolder } from '@/widgets';
import { gotoUpgradePage, nextTierPlanType } from '../shared/openPlans';
import {
  loadRecordingSettings,
  loadStorageUsage,
  type RecordingSettings,
  type Retention,
  saveRecordingSettings,
} from './api';
import { RecordingSettingsDialog } from './RecordingSettingsDialog';
import { usageOf } from './usage';

const kept = ({ isOn, months }: Retention) => (isOn ? `for ${months} months` : 'forever.');

export function ManageStorage() {
  const saved = useLoaded(loadRecordingSettings);
  const { status, data: usage, message, reload } = useNews(useLoaded(loadStorageUsage));
  // A plan that was bought from here brings more room.
  const membership = useNews(useLoaded(loadMembership));
  const [draft, setDraft] = useState<RecordingSettings>();
  const settings = draft ?? saved.data;
  const presentTier = membership.data?.presentTier;
  useHeader({ title: 'Storage' });

  // Both kinds are saved at once, and another phone may have changed one of them.
  const [openSettings, isOpening] = useSubmitOnce(async () => {
    const latest = await loadRecordingSettings();
    saved.show(latest);
    setDraft(latest);
  });

  const [saveDurationSettings, isSaving] = useSubmitOnce(async (chosen: RecordingSettings) => {
    await saveRecordingSettings(chosen);
    saved.update(() => chosen);
    setDraft(undefined);
    void saved.reload();
  });

  return (
    <LoadFrame
      status={status}
      message={message}
      onRetry={() => Promise.all([saved.reload(), reload(), membership.reload()])}
    >
      {usage ? (
        <FormPage>
          <UsageBar {...usageOf(usage.totalStorage, usage.totalStorageAvailable)} />
          <Stored icon="video" name="Class Recordings" bytes={usage.recordingData}>
            All the Demo and Regular Class Recordings.
            {settings ? `\nDemo Recordings are kept ${kept(settings.demo)}` : null}
            {settings ? `\nRegular Class Recordings are kept ${kept(settings.regular)}` : null}
          </Stored>
          <View>
            <LinkText onPress={openSettings} disabled={isOpening}>
              Change how long Recordings are kept
            </LinkText>
            {presentTier === 'BUSINESS' ? null : (
              <LinkText onPress={() => gotoUpgradePage(nextTierPlanType(presentTier))}>
                Upgrade to a Higher Plan to get more Storage
              </LinkText>
            )}
          </View>
          <NoticeStrip kind="plain">
            If your storage goes over the maximum storage capacity, 10 coins will be deducted per month for
            each extra GB.
          </NoticeStrip>
          <Text variant="note" tone="muted" style={styles.aside}>
            The following storage usage is for your information only. These are currently not part of your
            total Storage usage, but will be included in the future.
          </Text>
          <Stored icon="document" name="Course Content" bytes={usage.contentData}>
            Content like Notes, Documents, Videos etc. shared with Students by uploading Course Content.
          </Stored>
          <Stored icon="attachment" name="Chat Attachments" bytes={usage.chatData}>
            Attachments shared through Chat like Class Recordings, Documents etc.
          </Stored>
          {draft ? (
            <RecordingSettingsDialog
              settings={draft}
              onChange={setDraft}
              onSave={() => saveDurationSettings(draft)}
              isSaving={isSaving}
              onClose={() => setDraft(undefined)}
            />
          ) : null}
        </FormPage>
      ) : null}
    </LoadFrame>
  );
}

function UsageBar({ text, percent, isOverLimit }: ReturnType<typeof usageOf>) {
  return (
    <View style={styles.usage}>
      <TextBolder variant="title">{text} used</TextBolder>
      <View aria-hidden style={styles.track}>
        <View style={[styles.fill, isOverLimit && styles.overLimit, { width: `${percent}%` }]} />
      </View>
    </View>
  );
}

type StoredProps = { icon: IconName; name: string; bytes: number | undefined; children: ReactNode };

function Stored({ icon, name, bytes = 0, children }: StoredProps) {
  return (
    <View style={styles.stored}>
      <Icon name={icon} size={22} color={Theme.SECONDARY_COLOR} />
      <View style={styles.words}>
        <TextBolder variant="lead">
          {name} - {DateUtils.convertSizeInBytes(bytes)}
        </TextBolder>
        <Text variant="note" tone="muted">
          {children}
        </Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  usage: { gap: Theme.SPACE_MEDIUM, marginBottom: Theme.SPACE_MEDIUM },
  track: { height: 10, overflow: 'hidden', borderRadius: 5, backgroundColor: Palette.storageTrack },
  fill: { height: '100%', backgroundColor: Palette.storageFill },
  overLimit: { backgroundColor: Theme.ERROR_BORDER_COLOR },
  aside: { paddingTop: Theme.SPACE_XLARGE, borderTopWidth: 1, borderTopColor: Theme.HAIRLINE_COLOR },
  stored: { flexDirection: 'row', gap: Theme.SPACE_MEDIUM },
  words: { flex: 1, gap: 2 },
});
