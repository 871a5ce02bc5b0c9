import { openShareSheet } from '@/platform/outside/otherApps';
import { inBackground } from '@/services/log';
import { layout, TextBolder, Touchable, touchLine } from '@/widgets';

/** Nothing for a student without a link. */
export function ShareInvite({ name, link }: { name: string | undefined; link: string | undefined }) {
  if (!link) return null;
  const share = () =>
    inBackground(openShareSheet({ message: link, title: 'Share invite link' }), 'Sharing an invite');
  return (
    <Touchable
      role="link"
      label={`Share Invite with ${name ?? ''}`}
      onPress={share}
      style={[touchLine, layout.atStart]}
    >
      <TextBolder variant="note" tone="link">
        Share Invite
      </TextBolder>
    </Touchable>
  );
}
