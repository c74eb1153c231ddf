#!/usr/bin/env bash
# Makes the game in artifacts/game, if anything changed. ./play starts it, and ./test tries it.
# With the name of a system (linux-x64, win-x64, osx-arm64 ...) it makes artifacts/SYSTEM instead: a folder for players
# who have no .NET, to unpack and start there.
set -euo pipefail
cd "$(dirname "$0")/.."
. tools/setup.sh
# Stopped by the player, nothing has failed.
trap 'exit 130' INT

# Two at once would write the same files. Where there is no flock, nobody waits. The folder is locked, and not this file,
# since git replaces files.
if [ -z "${HAS_TURN:-}" ] && command -v flock >/dev/null; then
    flock -n tools true || echo "The game is being built already. Waiting until that is done."
    HAS_TURN=1 exec flock tools bash tools/publish.sh "$@"
fi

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

# Only the game knows what may stand in the content's files, and only this system's can be asked here.
[ -z "$system" ] || bash tools/publish.sh

# Beside the folder, whose files all go to players.
stamp=$folder.built
# Folders don't count: building makes some beside the sources.
list_sources() { find src content tools Directory.* -type f -not -path '*/bin/*' -not -path '*/obj/*' "$@"; }
names=$(list_sources | sort | cksum)
# Made while the clock was wrong, what is here would pass for newer than any change.
from_future=$(find "$stamp"* -mmin -0 2>/dev/null || true)
if [ ! -d "$folder" ] || [ ! -e "$stamp" ] || [ -n "$from_future" ] || [ "$(cat "$stamp")" != "$names" ] || [ -n "$(list_sources -cnewer "$stamp" -print -quit)" ]; then
    need_dotnet
    need_own_files
    echo "Building the game. The first time this takes some minutes and downloads 320 MB (1.6 GB on disk)."
    # The compiler would stay in memory too, and saves time only where more is built, as by ./test.
    export UseSharedCompilation=false
    # It only grows old, since a game may be running from it.
    if [ -n "$from_future" ]; then
        find "$folder" {src,tools}/*/obj/Release -type f -exec touch -t 200001010000 {} + 2>/dev/null || true
        list_sources -cmin -0 -exec touch {} +
        rm -f "$stamp"*
    fi
    # A file that is put back from a copy may bring its old time along, so the time at which it came here counts. The compiler
    # only knows the other one. An interrupted build has left its own stamp.
    for last in "$stamp"*; do
        [ ! -e "$last" ] || list_sources -not -path 'content/*' -cnewer "$last" -not -newer "$last" -exec touch {} +
    done
    # Interrupted, it is made again, even if all sources are as they were. Of several at once, the last to begin has its say.
    rm -f "$stamp".begun* "$stamp"
    begun=$stamp.begun.$$
    mkdir -p "$folder" && echo "$names" >"$begun"
    # Compiled ahead, it starts in two thirds of the time.
    build publish src/Client -c Release "${options[@]}" -p:PublishReadyToRun=true -o "$folder"
    # Some packages bring what only their own makers read, ten times as large as the rest. The others are for servers.
    [ -z "$system" ] || rm -f "$folder"/{*.pdb,PracticeServer.runtimeconfig.json,aspnetcorev2_inprocess.dll}
    # The packer runs here, whatever system the game is for.
    dotnet run --project tools/pack -c Release -- content "$folder/Content" $platform || fail "Packing the content failed; see above."
    [ -z "$system" ] || dotnet run --project tools/licences -c Release -- src/Client/obj/published.txt "$folder/Licences.txt" || fail "The licences can't be gathered; see above."
    # It runs once, so it isn't worth watching itself to become faster.
    [ -n "$system" ] || DOTNET_TieredPGO=0 dotnet "$folder/Vyr.dll" --check || fail "The game can't be played so; see above."
    # It is gone if another has begun meanwhile.
    mv "$begun" "$stamp" 2>/dev/null || true
fi
