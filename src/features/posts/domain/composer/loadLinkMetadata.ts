import { OperationFailure } from '../../../../core/failure';
import { failed, type Result } from '../../../../core/result';
import { getLinkMetadata } from '../../data/postsRepository';
import type { LinkMetadata } from '../post';

type Failure = OperationFailure<'GetLinkMetadataFailure', 'invalidLink'>;

/** Loads the metadata of a linked web page. Text that can't be a link fails without a request. */
export async function loadLinkMetadata(text: string): Promise<Result<Failure, LinkMetadata>> {
  if (!/^\s*\S+\s*$/.test(text))
    return failed(new OperationFailure('GetLinkMetadataFailure', 'invalidLink', text));
  return getLinkMetadata(text);
}
