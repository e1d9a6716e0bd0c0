import { OperationFailure } from '../../../../core/failure';
import { failed, type Result } from '../../../../core/result';
import { getLinkMetadata } from '../../data/postsRepository';
import type { LinkMetadata } from '../post';

type Failure = OperationFailure<'GetLinkMetadataFailure', 'invalidLink'>;

/** What the page behind a link says about itself. Words that can't be a link are sent nowhere. */
export async function loadLinkMetadata(text: string): Promise<Result<Failure, LinkMetadata>> {
  if (!/^\s*\S+\s*$/.test(text))
    return failed(new OperationFailure('GetLinkMetadataFailure', 'invalidLink', text));
  return getLinkMetadata(text);
}
