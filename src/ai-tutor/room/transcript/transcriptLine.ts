/** Something that was said, or typed by the learner. */
export type TranscriptLine = {
  id: string;
  /** Its place in the list it was built in. */
  index: number;
  /** The learner's, not the tutor's. */
  isUser: boolean;
  message: string;
  /** In ms. */
  timestamp: number;
};
