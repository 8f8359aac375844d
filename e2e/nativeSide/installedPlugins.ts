import { existsSync, readdirSync, readFileSync } from 'node:fs';
import project from '../../package.json' with { type: 'json' };

const CAPACITOR = 'node_modules/@capacitor/android/capacitor/src/main/java/com/getcapacitor';

/** The app's own plug-ins, those of Capacitor, and those of the packages that bring Android code. */
const FOLDERS = [
  'android/app/src/main/java',
  `${CAPACITOR}/plugin`,
  ...Object.keys(project.dependencies)
    .map((name) => `node_modules/${name}/android/src/main`)
    .filter(existsSync),
];

interface PluginMethod {
  readonly name: string;
  readonly rtype: string;
}

export interface InstalledPlugin {
  readonly name: string;
  readonly methods: readonly PluginMethod[];
  /** The Java and Kotlin code of the package that brings it. */
  readonly source: string;
}

const PLUGIN = /^@CapacitorPlugin(.*?)\bclass (\w+)/ms;
const METHOD = /@PluginMethod(?:\((.*)\))?\s+(?:@\w+(?:\(.*\))?\s+)*(?:\w+ )*(?:void|fun) (\w+)/g;

const methodsIn = (code: string): readonly PluginMethod[] =>
  [...code.matchAll(METHOD)].map(([, options = '', name = '']) => ({
    name,
    rtype: /RETURN_(\w+)/.exec(options)?.[1]?.toLowerCase() ?? 'promise',
  }));

function pluginsIn(folder: string): readonly InstalledPlugin[] {
  const files = readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .filter((file) => /\.(java|kt)$/.test(file))
    .map((file) => readFileSync(`${folder}/${file}`, 'utf8'));
  const source = files.join('\n');
  return files.flatMap((code) => {
    const [, options = '', className] = PLUGIN.exec(code) ?? [];
    if (!className) return [];
    const name = /\bname = "(\w+)"/.exec(options)?.[1] ?? className;
    return [{ name, methods: [...methodsIn(code), ...inherited], source }];
  });
}

/** All plug-ins have these. */
const inherited = methodsIn(readFileSync(`${CAPACITOR}/Plugin.java`, 'utf8'));

/** The plug-ins that the Android app has, as their code declares them. */
export const installedPlugins: readonly InstalledPlugin[] = FOLDERS.flatMap(pluginsIn);
