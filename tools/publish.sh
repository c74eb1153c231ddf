#!/usr/bin/env bash
# Makes the program that players get, in artifacts/game, if anything changed. ./play starts it, and ./test tries it.
set -euo pipefail
cd "$(dirname "$0")/.."
. tools/setup.sh

stamp=artifacts/game/built
# Folders don't count: building makes some beside the sources.
list_sources() { find src content tools Directory.* -type f -not -path '*/bin/*' -not -path '*/obj/*' "$@"; }
names=$(list_sources | sort | cksum)
if [ ! -e "$stamp" ] || [ "$(cat "$stamp")" != "$names" ] || [ -n "$(list_sources -newer "$stamp" -print -quit)" ]; then
    echo "Building the game; the first time this takes a minute or two."
    mkdir -p artifacts/game && echo "$names" >"$stamp.begun"
    # Compiled ahead, it starts in two thirds of the time.
    dotnet publish src/Client -c Release --use-current-runtime --no-self-contained -p:PublishReadyToRun=true -o artifacts/game \
        -v q "-clp:ErrorsOnly;NoSummary" || fail "The build failed; see above."
    mv "$stamp.begun" "$stamp"
fi
