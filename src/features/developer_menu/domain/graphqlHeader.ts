export interface GraphQLHeader {
  readonly name: string;
  readonly value: string;
}

/** With any other, no request would get through: browsers refuse to send it, and the body has a type of its own. */
export const isValidHeader = ({ name, value }: GraphQLHeader) =>
  /^[\w!#$%&'*+.^`|~-]+$/.test(name) &&
  /^[\t\x20-\x7e]*$/.test(value) &&
  name.toLowerCase() !== 'content-type';
