import { useLoaded } from '@/services/hooks/useLoaded';
import { useHeader, useOnReturn } from '@/services/navigation/screenHooks';
import { useNews } from '@/services/news';
import { Theme } from '@/theme';
import { Button, EmptyState, FormPage, LoadFrame } from '@/widgets';
import { PageHeading } from '../../shared/PageHeading';
import { loadBoostDetails } from '../api';
import { BoostForm } from './BoostForm';
import { GATES } from './boostGates';

export function BoostRankingPage() {
  useHeader({ title: 'Boost your Ranking' });
  const { data, status, message, reload } = useNews(useLoaded(loadBoostDetails));
  useOnReturn(reload);
  if (!data) return <LoadFrame status={status} message={message} onRetry={reload} />;

  const { coinToScore } = data;
  const gate = GATES.find(({ field }) => data[field] === false);
  return (
    <FormPage edgeToEdge style={{ backgroundColor: Theme.WHITE_COLOR }}>
      <PageHeading
        title="Boost Vel Score - Get Higher Ranking"
        text={coinToScore ? `1 Coin spent = ${coinToScore} Vel Score added` : undefined}
      />
      {gate ? (
        <EmptyState icon={gate.icon} text={gate.text}>
          <Button onPress={gate.open}>{gate.button}</Button>
        </EmptyState>
      ) : (
        <BoostForm details={data} />
      )}
    </FormPage>
  );
}
