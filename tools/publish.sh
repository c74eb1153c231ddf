#!/usr/bin/env bash
# Makes the program that players get, in artifacts/game, if anything changed. ./play starts it, and ./test tries it.
set -euo pipefail
cd "$(dirname "$0")/.."
. tools/setup.sh

stamp=artifacts/game/built
changed=$(find src content tools Directory.* -newer "$stamp" -not -path '*/bin/*' -not -path '*/obj/*' -not -name bin -not -name obj -print -quit 2>/dev/null || echo all)
if [ ! -e "$stamp" ] || [ -n "$changed" ]; then
    echo "Building the game; the first time this takes a minute or two."
    mkdir -p artifacts/game && touch "$stamp.begun"
    # Compiled ahead, it starts in two thirds of the time.
    dotnet publish src/Client -c Release --use-current-runtime --no-self-contained -p:PublishReadyToRun=true -o artifacts/game \
        -v q "-clp:ErrorsOnly;NoSummary" || fail "The build failed; see above."
    mv "$stamp.begun" "$stamp"
fi
