/** A content document in sections: terms, questions and answers, rules. Its bodies are markup, written with entities. */
export interface SectionsDocument {
  content?: Section[];
  /** When it took effect: epoch milliseconds or an ISO text. */
  lastUpdatedTime?: number | string;
  /** Of the terms only. */
  introduction?: string;
  contentPrivacy?: Section[];
}

export interface Section {
  title: string;
  body?: string;
}

/** Epoch milliseconds. */
export const publishedAt = (document: SectionsDocument | undefined): number | null => {
  const time = new Date(document?.lastUpdatedTime ?? Number.NaN).getTime();
  return Number.isNaN(time) ? null : time;
};
