export interface GraphQLHeader {
  readonly name: string;
  readonly value: string;
}

/** Other headers would break all requests: browsers refuse to send them, and the body needs its own `content-type`. */
export const isValidHeader = ({ name, value }: GraphQLHeader) =>
  /^[\w!#$%&'*+.^`|~-]+$/.test(name) &&
  /^[\t\x20-\x7e]*$/.test(value) &&
  name.toLowerCase() !== 'content-type';
