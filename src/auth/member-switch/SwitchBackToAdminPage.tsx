import { useEffect, useState } from 'react';
import { clearCookies } from '@/platform/storage/cookies';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { inBackground, logFailure } from '@/services/log';
import { useCloseScreen, useIsInFront } from '@/services/navigation/screenHooks';
import { failureText } from '@/services/network/RequestError';
import { accepted } from '@/services/network/readReply';
import { StorageUtils } from '@/services/storage/StorageUtils';
import { LoadFrame } from '@/widgets';
import { returnAsAdmin } from './afterSwitch';
import { switchToAdmin } from './api';

export function SwitchBackToAdminPage() {
  const [failure, setFailure] = useState<string>();
  const close = useCloseScreen();
  const isInFront = useIsInFront();

  const [switchBack] = useSubmitOnce(
    async () => {
      setFailure(undefined);
      const adminId = await StorageUtils.getAdminUserId();
      inBackground(clearCookies(), 'Clearing cookies');
      const reply = await switchToAdmin(adminId);
      if (!isInFront()) return;
      if (accepted(reply, 'success')) await returnAsAdmin(reply);
      else setFailure('Not able to switch back to Admin');
    },
    (error) => {
      logFailure('Switching back failed', error);
      setFailure(failureText(error));
    },
  );
  useEffect(() => switchBack(), [switchBack]);

  return (
    <LoadFrame
      status={failure ? 'failed' : 'loading'}
      label="Switching back to admin"
      message={failure}
      onRetry={switchBack}
      wayOut={{ label: 'Go back', onPress: close }}
    />
  );
}
