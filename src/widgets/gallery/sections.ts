import type { ComponentType } from 'react';
import { ButtonSamples } from './ButtonSamples';
import { ChoiceSamples, PickerSamples } from './ChoiceSamples';
import { DialogSamples } from './DialogSamples';
import { InputSamples } from './InputSamples';
import { PageSamples } from './PageSamples';
import { FileSamples, OutsideSamples, ViewerSamples } from './PhoneSamples';
import { HeaderSamples, StudentSamples, SuccessSamples } from './ProviderSamples';
import { ContactSamples, SuggestionSamples } from './ServerFieldSamples';
import { FrameSamples, StatusSamples } from './StatusSamples';
import { TextSamples } from './TextSamples';
import { CountdownSamples, VideoSamples } from './VideoSamples';

export type Section = { title: string; Samples: ComponentType };

/** A new widget joins a section, or brings its own: a component that returns some `Sample`s. */
export const sections: Section[] = [
  { title: 'Texts and pictures', Samples: TextSamples },
  { title: 'Pieces of a page', Samples: PageSamples },
  { title: 'Buttons', Samples: ButtonSamples },
  { title: 'Loading, failed and empty', Samples: StatusSamples },
  { title: 'Cards and bars', Samples: FrameSamples },
  { title: 'Dialogs and menus', Samples: DialogSamples },
  { title: 'Inputs', Samples: InputSamples },
  { title: 'Choices', Samples: ChoiceSamples },
  { title: 'Drop-downs and pickers', Samples: PickerSamples },
  { title: 'Phone and e-mail', Samples: ContactSamples },
  { title: 'Autocompletes', Samples: SuggestionSamples },
  { title: 'Video', Samples: VideoSamples },
  { title: 'Countdown', Samples: CountdownSamples },
  { title: 'Header', Samples: HeaderSamples },
  { title: 'Invitation', Samples: StudentSamples },
  { title: 'Success cards', Samples: SuccessSamples },
  { title: 'Picking and uploading', Samples: FileSamples },
  { title: 'PDF and web view', Samples: ViewerSamples },
  { title: 'Payment, meeting and calendar', Samples: OutsideSamples },
];
