/** A tap on the course that the learner already has; onboarding runs its selection again. */
export function isSameCourseTap({
  langCode,
  targetLanguage,
  isOnboarding,
  isTargetLanguageInvalid,
}: {
  langCode: string;
  targetLanguage: string;
  isOnboarding: boolean;
  isTargetLanguageInvalid: boolean;
}): boolean {
  return !isOnboarding && !isTargetLanguageInvalid && langCode === targetLanguage;
}

type LanguagePair = {nativeLanguage: string; targetLanguage: string};

/** After a change there is something to continue with; onboarding only needs a course. */
export function getLanguagePickerContinue({
  isOnboarding,
  isTargetLanguageInvalid,
  isLoadingLanguageChange,
  targetLanguage,
  nativeLanguage,
  openedWith,
}: LanguagePair & {
  isOnboarding: boolean;
  isTargetLanguageInvalid: boolean;
  isLoadingLanguageChange: boolean;
  openedWith: LanguagePair;
}): 'loading' | 'disabled' | 'enabled' {
  if (isLoadingLanguageChange) return 'loading';
  if (isTargetLanguageInvalid) return 'disabled';
  const isChanged =
    targetLanguage !== openedWith.targetLanguage || nativeLanguage !== openedWith.nativeLanguage;
  return isOnboarding || isChanged ? 'enabled' : 'disabled';
}
