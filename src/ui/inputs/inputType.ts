export const InputType = {GENERAL: 'general', PASSWORD: 'password'} as const;
export type InputType = (typeof InputType)[keyof typeof InputType];
