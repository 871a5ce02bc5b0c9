import { type ComponentType, useEffect, useState } from 'react';
import { loadLiveClassPopup } from '@/live/routes';
import { loadCode, loadedCode } from '@/services/codeOnDemand';
import { inBackground } from '@/services/log';
import { NavigationService } from '@/services/navigation/NavigationService';
import { sessionNumber } from '@/services/session/sessionNumber';

/** The place of the bar that announces a class. Its code comes with the first check. */
export function LiveClassPopupHost() {
  const [Popup, setPopup] = useState<ComponentType>();

  useEffect(() => {
    async function check(fromPush?: boolean) {
      const session = sessionNumber();
      const { LiveClassPopup, announcement } = await loadCode(loadLiveClassPopup);
      setPopup(() => LiveClassPopup);
      if (session === sessionNumber()) await announcement.check(fromPush);
    }
    NavigationService.setLiveClassPopup({
      getLiveClassEvents: (_payload, fromPush) => inBackground(check(fromPush), 'Looking for a live class'),
      hidePopup: () => loadedCode(loadLiveClassPopup)?.announcement.hide(),
    });
  }, []);

  return Popup ? <Popup /> : null;
}
