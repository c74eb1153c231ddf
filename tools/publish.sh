#!/usr/bin/env bash
# Makes the game in artifacts/game, if anything changed. ./play starts it, and ./test tries it.
# With the name of a system (linux-x64, win-x64, osx-arm64 ...) it makes artifacts/SYSTEM instead: a folder for players
# who have no .NET, to unpack and start there.
set -euo pipefail
cd "$(dirname "$0")/.."
. tools/setup.sh
# Stopped by the player, nothing has failed.
trap 'exit 130' INT

system=${1:-}
folder=artifacts/${system:-game}
if [ -n "$system" ]; then
    # One program instead of 300 files, so that players see what to start.
    options=(-r "$system" --self-contained -p:PublishSingleFile=true -p:PublishReadyToRunComposite=false -p:EnableCompressionInSingleFile=true -p:DebugType=none)
else
    options=(--use-current-runtime --no-self-contained)
fi
case $system in
    win-*) platform=windows ;;
    osx-*) platform=osx ;;
    linux-*) platform=linux ;;
    "") platform= ;;
    *) fail "Name a system such as linux-x64, win-x64 or osx-arm64." ;;
esac

# Only the game knows what may stand in its maps, stages, talks and timelines, and only this system's can be asked here.
[ -z "$system" ] || tools/publish.sh

stamp=$folder/built
# Folders don't count: building makes some beside the sources.
list_sources() { find src content tools Directory.* -type f -not -path '*/bin/*' -not -path '*/obj/*' "$@"; }
names=$(list_sources | sort | cksum)
# A file that is put back from a copy may bring its old time along, so the time at which it came here counts.
if [ ! -e "$stamp" ] || [ "$(cat "$stamp")" != "$names" ] || [ -n "$(list_sources -cnewer "$stamp" -print -quit)" ]; then
    echo "Building the game; the first time this takes a minute or two."
    need_dotnet
    # Interrupted, it is made again, even if all sources are as they were. Of several at once, the last to begin has its say.
    rm -f "$stamp".begun* "$stamp"
    begun=$stamp.begun.$$
    mkdir -p "$folder" && echo "$names" >"$begun"
    # Compiled ahead, it starts in two thirds of the time.
    dotnet publish src/Client -c Release "${options[@]}" -p:PublishReadyToRun=true -o "$folder" \
        -v q "-clp:ErrorsOnly;NoSummary" || fail "The build failed; see above."
    # Some packages bring what only their own makers read, ten times as large as the rest.
    [ -z "$system" ] || rm -f "$folder"/*.pdb
    # The packer runs here, whatever system the game is for.
    dotnet run --project tools/pack -c Release -- content "$folder/Content" $platform || fail "Packing the content failed; see above."
    [ -n "$system" ] || dotnet "$folder/Vyr.dll" --check || fail "The game can't be played so; see above."
    # It is gone if another has begun meanwhile.
    mv "$begun" "$stamp" 2>/dev/null || true
fi
