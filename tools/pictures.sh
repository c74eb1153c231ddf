#!/usr/bin/env bash
# Draws the README's pictures anew, into docs/pictures. Needs no display.
set -euo pipefail
cd "$(dirname "$0")/.."
. tools/setup.sh

need_dotnet
need_packages xvfb libgl1 libgl1-mesa-dri libfontconfig1
build build tools/preview

# draw NAME SIZE SCENE SAMPLE SECONDS
draw() { dotnet run --no-build --project tools/preview -- "Scenes/$3" --data "$4" --after "$5" --size "$2" --out "docs/pictures/$1.webp"; }

STAGE=100105 draw battle 1280x720 VyrBattle BattleMelee 0
draw map 800x450 VyrMain VyrMain 3
draw village 800x450 VyrMain Village 3
draw talk 800x450 VyrMain Talk 5
draw hero 800x450 VyrMain HeroLevel 3
