import { App, type Services } from './App.ts';

/**
 * A lower room may name only those fields of a record that it reads, also of the records in it, and only what it hands
 * over itself: a method's parameters are compared both ways.
 */
type Part<T> = T extends (...values: infer Values) => infer Answer
  ? { answer(...values: Values): Part<Answer> }['answer']
  : T extends readonly (infer Item)[]
    ? readonly Part<Item>[]
    : T extends object
      ? { [Member in keyof T]?: Part<T[Member]> }
      : T;
type Parts<T> = { [Member in keyof T]?: Part<T[Member]> };
/** The service may lack some members, or all of them, while its feature grows. */
type Members<Name extends string> = object & (Name extends keyof Services ? Parts<Services[Name]> : object);

/**
 * A service of a higher room, as far as a lower room needs it:
 *
 *     const tasks = neighbour('task', { chapterReached: (_id: number) => false });
 *
 * The given answers hold as long as `App` has no such service, or the service lacks the member.
 */
export function neighbour<Name extends string, Answers extends Members<Name>>(
  name: Name,
  answers: Answers,
): Answers {
  const face = {} as Answers;
  for (const member of Object.keys(answers) as (keyof Answers & string)[]) {
    const answer = answers[member];
    const owner = () => {
      const service = (App as unknown as Record<string, unknown>)[name] as
        | Record<string, unknown>
        | undefined;
      return service && member in service ? service : undefined;
    };
    if (typeof answer === 'function') {
      const call = (...values: unknown[]) => {
        const service = owner();
        return service ? (service[member] as (...v: unknown[]) => unknown)(...values) : answer(...values);
      };
      face[member] = call as Answers[typeof member];
    } else {
      Object.defineProperty(face, member, {
        get: () => owner()?.[member] ?? answer,
        set: (value) => {
          const service = owner();
          if (service) service[member] = value;
        },
        enumerable: true,
      });
    }
  }
  return face;
}
