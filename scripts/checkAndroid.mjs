/**
 * Checks the Android app's Java where there is no SDK: compiles it against the installed sources of Capacitor and of the
 * messaging plug-in, with stand-ins for what Android brings, and holds the rule for notices to its cases. Needs a JDK.
 * A stand-in for a class in Kotlin names what it stands for, and the class is looked through for that.
 */
import { spawnSync } from 'node:child_process';
import { mkdirSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';

const APP = 'android/app/src/main/java';
const TESTS = 'android/app/src/test/java';
const BUILT = 'node_modules/.cache/android';
const STAND_INS = join(BUILT, 'standIns');
const CLASSES = join(BUILT, 'classes');
const SOURCES = [
  APP,
  TESTS,
  STAND_INS,
  'node_modules/@capacitor/android/capacitor/src/main/java',
  'node_modules/@capacitor-firebase/messaging/android/src/main/java',
];
const KOTLIN = 'node_modules/@capacitor/local-notifications/android/src/main/kotlin';
/** Gradle compiles for 21. Older JDKs check for their own version. */
const RELEASE = 21;

rmSync(BUILT, { recursive: true, force: true });
mkdirSync(CLASSES, { recursive: true });
const standIns = readFileSync('scripts/androidStandIns.txt', 'utf8');
for (const source of standIns.split(/^(?=package )/m)) {
  const [, folder = ''] = /^package (.+);/.exec(source) ?? [];
  const [, name] = /(?:class|interface) (\w+)/.exec(source) ?? [];
  const file = join(STAND_INS, ...folder.split('.'), `${name}.java`);
  mkdirSync(dirname(file), { recursive: true });
  writeFileSync(file, source);
}

const filesIn = (folder, ending) =>
  readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .filter((file) => file.endsWith(ending))
    .map((file) => join(folder, file));

const kotlin = filesIn(KOTLIN, '.kt')
  .map((file) => readFileSync(file, 'utf8'))
  .join('\n')
  .replace(/\s+/g, ' ');
const changed = [...standIns.matchAll(/^\/\/ Kotlin: (.+)/gm)].filter(
  ([, declared]) => !kotlin.includes(declared),
);
for (const [, declared] of changed)
  console.error(`The notifications plug-in has changed, and has no more "${declared}"`);

const run = (command, ...options) => spawnSync(command, options, { encoding: 'utf8' });

const version = Number(/\d+/.exec(run('javac', '-version').stdout)?.[0]);
if (!version) throw new Error('There is no JDK here: "javac" is missing');
const release = String(Math.min(version, RELEASE));
const compile = (...options) =>
  run('javac', '--release', release, '-encoding', 'UTF-8', '-proc:none', '-d', CLASSES, ...options);

const files = filesIn(APP, '.java');
const { stderr } = compile(
  '-XDshould-stop.ifError=FLOW',
  '-Xmaxerrs',
  '9999',
  '-sourcepath',
  SOURCES.join(':'),
  ...files,
);
// Capacitor itself uses more of Android than there are stand-ins for.
const errors = stderr.split(/^(?=\S+\.java:\d+: )/m).filter((error) => /^\S+ error: /.test(error));
const own = errors.filter((error) => error.startsWith(APP));
for (const error of own) console.error(error);
console.log(`Java ${release}: ${files.length} files, ${own.length} errors`);

const CHECK = 'app.tarvelin.client.NoticeRuleCheck';
compile('-sourcepath', `${APP}:${TESTS}`, join(TESTS, `${CHECK.replaceAll('.', '/')}.java`));
const notices = run(
  'java',
  '-cp',
  CLASSES,
  CHECK,
  'assets/notices/notices.json',
  'src/models/noticeCases.json',
);
console.log(notices.stdout + notices.stderr);
if (changed.length > 0 || own.length > 0 || notices.status !== 0) process.exit(1);
