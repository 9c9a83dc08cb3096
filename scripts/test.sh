#!/usr/bin/env bash
# Everything a change must pass: types, lint, tests, the three builds, and the web build in a real browser.
set -euo pipefail
cd "$(dirname "$0")/.."
export CI=1 EXPO_OFFLINE=1 EXPO_NO_TELEMETRY=1
log=$(mktemp -d)
trap 'rm -rf "$log"' EXIT
declare -A pids
ok=0 bad=0 # steps; they count as results beside the tests, so that a broken build can't look clean

step() { # step NAME COMMAND...: runs in the background; its output is shown by `await`
  local name=$1
  shift
  (
    SECONDS=0 rc=0
    "$@" >"$log/$name" 2>&1 </dev/null || rc=$?
    echo "$name: exit $rc after $SECONDS s" >>"$log/$name"
    exit "$rc"
  ) &
  pids[$name]=$!
}
await() { # await NAME...: one line for each that passed, the end of its output for each that failed
  local name rc=0
  for name in "$@"; do
    if wait "${pids[$name]}"; then ok=$((ok + 1)) && tail -n 1 "$log/$name"; else
      bad=$((bad + 1)) rc=1 && tail -n 100 "$log/$name"
    fi
  done
  return "$rc"
}
install_chromium() {
  if ! command -v chromium; then
    apt-get update -q
    DEBIAN_FRONTEND=noninteractive apt-get install -qy --no-install-recommends chromium fonts-liberation
  fi
}
tests() { # tests NAME PROJECT...
  local out="$log/$1.json"
  shift
  npx jest --json --outputFile="$out" --selectProjects "$@"
}

step chromium install_chromium
step packages npm ci --no-audit --no-fund
await packages
step types npx tsc --noEmit
step lint npx biome ci --colors=off .
for platform in web android ios; do
  step "$platform" npx expo export --platform "$platform" --output-dir "dist/$platform"
done
step unit tests unit logic ui
failed=0
await types lint || failed=1
if await chromium web; then
  step browser tests browser browser
  await browser || failed=1
else
  failed=1 bad=$((bad + 1)) # the journeys never ran
fi
await unit android ios || failed=1
node -e '
  const [ok, bad, ...files] = process.argv.slice(1);
  const runs = files.filter(require("fs").existsSync).map((f) => JSON.parse(require("fs").readFileSync(f)));
  const sum = (k) => runs.reduce((n, r) => n + r[k], 0);
  console.log(`${+ok + sum("numPassedTests")} passed, ${+bad + sum("numFailedTests") + sum("numRuntimeErrorTestSuites")} failed`);
' "$ok" "$bad" "$log/unit.json" "$log/browser.json"
exit "$failed"
