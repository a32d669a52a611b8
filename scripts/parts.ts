import { createHash } from 'node:crypto';
import { readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

/** What somebody waits for: the sign-in, and the home screen of a parent who comes back. */
const WAITED_FOR = [
  ['WelcomeScreen', 'LoginScreen', 'SignUpScreen', 'OtpScreen', 'ForgotPasswordScreen', 'ChangePasswordScreen'],
  ['SignedIn', 'TimerDisplays'],
];
/** Files of this name hold what several parts share; as an address it stands for all of them. */
const COMMON = '__common';

interface Module {
  id: number;
  code: string;
  /** By their places in the code. */
  needs: Record<string, number | null>;
  /** Where the parts lie that are fetched when it asks for them. */
  paths: Record<string, string>;
}

/** The modules of a file, a line `__d(function…, id, [needs]);` each. */
const modulesOf = (file: string): Module[] =>
  readFileSync(file, 'utf8')
    .split(/\n(?=__d\()/)
    .filter((code) => code.startsWith('__d('))
    .map((code) => {
      const [, id, list] = LISTS.exec(code) ?? [];
      if (!id || !list) throw new Error(`The bundler ends its modules another way: ${code.slice(-200)}`);
      const { paths = {}, ...needs } = JSON.parse(list);
      return { id: Number(id), code, needs, paths };
    });
const LISTS = /,(\d+),(\[[\d,null]*\]|\{(?:[^{}]|\{[^{}]*\})*\})\);(?=\s*(?:__r\(|$))/;

/** The bundler takes for granted that shared code is there. Here whoever asks for some of it later has it fetched. */
function fetchShared({ id, code, needs, paths }: Module, isCommon: (id: number) => boolean): Module {
  const later = [...code.matchAll(/\([\w$]+\[(\d+)\],[\w$]+\.paths/g)].map(([, place]) => needs[place!]!);
  if (Object.keys(paths).length && !later.length) throw new Error(`The bundler fetches parts another way: ${code}`);
  const shared = later.filter((need) => isCommon(need) && !paths[need]);
  if (!shared.length) return { id, code, needs, paths };
  const all = { ...paths, ...Object.fromEntries(shared.map((need) => [need, COMMON])) };
  const list = JSON.stringify({ ...needs, paths: all });
  return { id, needs, paths: all, code: code.replace(LISTS, () => `,${id},${list});`) };
}

interface CommonFile {
  name: string;
  /** The parts of the above that can't do without it; all others need it anyway. */
  parts: string[];
}

/**
 * What several parts of the app have in common comes from the bundler as one file, which grows with every feature. Here
 * it falls apart, so that nobody waits for more than the first screen needs. Where the bundler's files have changed it
 * throws, and leaves them as they are.
 */
export function divideCommon(folder: string): CommonFile[] {
  const files = readdirSync(folder).filter((name) => name.endsWith('.js'));
  const modulesIn = (part: string) =>
    files.filter((name) => name.startsWith(`${part}-`)).flatMap((name) => modulesOf(join(folder, name)));
  const ids = new Set(modulesIn(COMMON).map(({ id }) => id));
  if (!ids.size) throw new Error('The bundler keeps what is shared another way');
  const texts = files.map((name) => {
    const file = join(folder, name);
    let text = readFileSync(file, 'utf8');
    for (const module of modulesOf(file)) {
      const { code } = fetchShared(module, (id) => ids.has(id));
      if (code !== module.code) text = text.replace(module.code, () => code);
    }
    return [file, text] as const;
  });
  for (const [file, text] of texts) writeFileSync(file, text);
  const common = new Map(modulesIn(COMMON).map((module) => [module.id, module]));

  /** The common modules that these parts need, and what those need. */
  function neededBy(parts: string[]) {
    const needed = new Set<Module>();
    const waiting = parts.flatMap(modulesIn);
    for (const { needs, paths } of waiting) {
      for (const id of Object.values(needs)) {
        const module = id === null || paths[id] ? undefined : common.get(id);
        if (!module || needed.has(module)) continue;
        needed.add(module);
        waiting.push(module);
      }
    }
    return needed;
  }
  const waitedFor = WAITED_FOR.map((parts) => ({ parts, needed: neededBy(parts) }));
  const groups = new Map<string, Module[]>();
  for (const module of common.values()) {
    const key = waitedFor.flatMap(({ parts, needed }) => (needed.has(module) ? parts : [])).join();
    groups.set(key, [...(groups.get(key) ?? []), module]);
  }
  for (const name of files) if (name.startsWith(`${COMMON}-`)) rmSync(join(folder, name));
  return [...groups].map(([parts, modules]) => {
    const code = modules.map((module) => module.code).join('\n');
    const name = `${COMMON}-${createHash('md5').update(code).digest('hex')}.js`;
    writeFileSync(join(folder, name), code);
    return { name, parts: parts ? parts.split(',') : [] };
  });
}
