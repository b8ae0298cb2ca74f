import type {RootState} from '../rootReducer';

/** Whether no unit waits for its download. */
export function selectIsDownloadCompleted({offlineMode}: RootState): boolean {
  const {normalUnits, uniqueUnits, chatbotUnits} = offlineMode;
  return [normalUnits, uniqueUnits, chatbotUnits].every(units =>
    Object.values(units).every(({status}) => status !== 'pending'),
  );
}
