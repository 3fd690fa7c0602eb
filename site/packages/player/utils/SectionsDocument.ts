import { readRecords } from 'site/js/utils/common/records';
import type { Items } from 'site/packages/cms/js/ExternalContentManager';

export interface Section {
  title: string;
  body?: string;
}

/** A content document in sections: terms, questions and answers, rules. Its bodies are markup, written with entities. */
export interface SectionsDocument {
  /** At least one. */
  content: Section[];
  /** When it took effect: epoch milliseconds or an ISO text. */
  lastUpdatedTime?: number | string;
  /** Of the terms only. */
  introduction?: string;
  contentPrivacy: Section[];
}

export const sectionsOf = (content: unknown) => {
  const sections = readRecords<Section>(content, 'title');
  if (!sections.length) throw new Error('There are no sections.');
  return sections;
};

/** Reads such a document. */
export const sectionsDocumentOf = ([item]: Items): SectionsDocument => ({
  ...item,
  content: sectionsOf(item.content),
  contentPrivacy: readRecords<Section>(item.contentPrivacy ?? [], 'title'),
});

/** Epoch milliseconds. */
export const publishedAt = ({ lastUpdatedTime }: Pick<SectionsDocument, 'lastUpdatedTime'>): number | null => {
  const time = new Date(lastUpdatedTime ?? Number.NaN).getTime();
  return Number.isNaN(time) ? null : time;
};
