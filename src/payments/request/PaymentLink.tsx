import { copyToClipboard } from '@/platform/outside/otherApps';
import { useAccount } from '@/services/account/storedAccount';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { showToast } from '@/services/showToast';
import { DetailItem, LinkText, Text } from '@/widgets';

type Props = { label: string; link: string | undefined; copiedText: string };

/** The student's link, which only an administrator who acts as the provider may see. */
export function PaymentLink({ label, link = '', copiedText }: Props) {
  const { adminMemberId } = useAccount();
  const [copy] = useSubmitOnce(async () => {
    await copyToClipboard(link);
    showToast(copiedText);
  });
  if (!adminMemberId || !link) return null;
  return (
    <DetailItem label={label}>
      <Text variant="body" tone="muted">
        {`${link} `}
        <LinkText inline onPress={copy}>
          Copy
        </LinkText>
      </Text>
    </DetailItem>
  );
}
