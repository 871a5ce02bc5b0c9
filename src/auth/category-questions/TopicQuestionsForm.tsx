import { useRef, useState } from 'react';
import type { View } from 'react-native';
import { useTyping } from '@/platform/common/halfTyped';
import { getCurrency } from '@/services/account/getCurrency';
import { useAccount } from '@/services/account/storedAccount';
import { useLatest } from '@/services/hooks/useLatest';
import { useLoaded } from '@/services/hooks/useLoaded';
import { inBackground } from '@/services/log';
import type { Id } from '@/services/navigation/routes';
import { ButtonFullWidth, type FieldHandle, FormFooter, useScrollIntoView } from '@/widgets';
import { loadPriceRange, type TopicQuestionSet } from './api';
import { PriceBlock, type PriceRange } from './PriceBlock';
import { Questions } from './Questions';
import { collectAnswers, priceError, startQuestionnaire, type TopicAnswers } from './questionnaire';

type Props = {
  /** Another record starts the form anew, so keep it from one draw to the next. */
  topicQuestions: TopicQuestionSet;
  /** "INDIVIDUAL" asks for the price too. */
  providerType?: string;
  topicId?: Id;
  cityId?: Id;
  isSubmitting: boolean;
  /** Called at each "Save", also when questions failed, but not while the price does. */
  saveEnrollment: (answers: TopicAnswers, isAllValid: boolean) => void;
};

/** The questions of one category. It stands in a `FormPage`, whose footer it fills, and saves nothing itself. */
export function TopicQuestionsForm({ topicQuestions, providerType, topicId, cityId, ...host }: Props) {
  const [sheet, setSheet] = useState(() => startQuestionnaire(topicQuestions));
  useTyping(JSON.stringify({ ...sheet, set: undefined }));
  const [marks, setMarks] = useState<{ failing: string[]; price?: string }>({ failing: [] });
  if (sheet.set !== topicQuestions) {
    setSheet(startQuestionnaire(topicQuestions, sheet));
    setMarks({ failing: [] });
  }

  const asksExperience = !useAccount().isCompany;
  const asksPrice = providerType === 'INDIVIDUAL';
  const { data: currency } = useLoaded(getCurrency);
  const [range, setRange] = useState<PriceRange>();
  const begin = useLatest();
  const blocks = useRef(new Map<string, View | null>());
  const priceField = useRef<FieldHandle>(null);
  const scrollIntoView = useScrollIntoView();

  async function getMinMaxPricingData(tabName: string) {
    const isLatest = begin();
    const found = await loadPriceRange(topicId, cityId, tabName);
    if (found && isLatest()) setRange(found);
  }

  function save() {
    const { answers, failing } = collectAnswers(sheet, { asksExperience });
    const price = asksPrice ? priceError(sheet.price) : undefined;
    setMarks({ failing, price });
    if (price) return priceField.current?.focus();
    if (failing[0]) scrollIntoView(blocks.current.get(failing[0]));
    // The server takes whole prices only.
    const wholePrice = asksPrice && { price: sheet.price.replace(/\..*/, '') };
    host.saveEnrollment({ ...answers, ...wholePrice }, failing.length === 0);
  }

  return (
    <>
      <Questions
        sheet={sheet}
        onChange={setSheet}
        asksExperience={asksExperience}
        onLocationPress={(tabName) => inBackground(getMinMaxPricingData(tabName), 'Loading typical prices')}
        markOf={(key) => ({
          isValid: !marks.failing.includes(key),
          ref: (block) => void blocks.current.set(key, block),
        })}
      />
      {asksPrice ? (
        <PriceBlock
          ref={priceField}
          price={sheet.price}
          onChange={(price) => setSheet({ ...sheet, price })}
          error={marks.price}
          symbol={currency?.currencySymbol || '₹'}
          range={currency?.isInternationalTutor ? undefined : range}
          topicName={topicQuestions.topicName}
        />
      ) : null}
      <FormFooter>
        <ButtonFullWidth key={topicQuestions.topicName} isSubmitting={host.isSubmitting} onPress={save}>
          Save
        </ButtonFullWidth>
      </FormFooter>
    </>
  );
}
