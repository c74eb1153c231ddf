# Read by play, test and the scripts here: makes sure that the machine has what the game needs, and builds. Call need_dotnet,
# and need_packages with the names of Debian packages; other systems bring these things with their desktop.

fail() {
    echo "$*" >&2
    exit 1
}

need_dotnet() {
    # Without the last one, the build's helpers would stay in memory beside the game.
    export DOTNET_CLI_TELEMETRY_OPTOUT=1 DOTNET_NOLOGO=1 DOTNET_SKIP_WORKLOAD_INTEGRITY_CHECK=1 MSBUILDDISABLENODEREUSE=1
    dotnet --list-sdks 2>/dev/null | grep -qE '^[1-9][0-9]+\.' ||
        fail "The .NET SDK 10 is missing. Get it at https://dotnet.microsoft.com/download, then try again."
}

# Once somebody else has built here, such as root, the build would fail halfway.
need_own_files() {
    local file
    while IFS= read -r file; do
        # Another build's own may be gone by now.
        [ -w "$file" ] || [ ! -e "$file" ] || fail "Files in this folder belong to $(ls -ld "$file" | awk '{ print $3 }'), so you can't build here." \
            "Type: sudo chown -R $(id -un) \"$PWD\", or get a copy of your own."
    done < <(find "$PWD" -name .git -prune -o ! -user "$(id -u)" -print 2>/dev/null)
}

# Runs dotnet with these words, and shows only what went wrong.
build() {
    local log errors=
    # No pipe: the build's helpers may outlive it, and would keep it open.
    log=$(mktemp)
    dotnet "$@" -v q "-clp:ErrorsOnly;NoSummary" >"$log" 2>&1 || errors="$(cat "$log")"$'\n'"The build failed; see above."
    # Each project says this in several lines, the last of which tells why.
    [[ $errors != *NU1301* ]] || errors="$(sed -n 's/.*NU1301: *\([^[]*\).*/\1/p' "$log" | tail -n 1)"$'\n'"The packages can't be downloaded. The first time, building needs a network."
    rm -f "$log"
    [ -z "$errors" ] || fail "$errors"
}

need_packages() {
    command -v dpkg-query >/dev/null || return 0
    local missing=() package
    for package in "$@"; do
        [ "$(dpkg-query -W -f='${db:Status-Status}' "$package" 2>/dev/null)" = installed ] || missing+=("$package")
    done
    [ ${#missing[@]} -eq 0 ] && return 0
    local as_root=()
    if [ "$(id -u)" -ne 0 ]; then
        command -v sudo >/dev/null || fail "These packages are missing: ${missing[*]}. Ask somebody who may install them."
        as_root=(sudo)
    fi
    echo "Installing what is missing: ${missing[*]}"
    local log
    log=$(mktemp)
    if ! { "${as_root[@]}" apt-get update -q && DEBIAN_FRONTEND=noninteractive "${as_root[@]}" apt-get install -q -y --no-install-recommends "${missing[@]}"; } >"$log" 2>&1; then
        tail -n 5 "$log" >&2
        rm -f "$log"
        fail "That failed; see above. Install them by hand, then try again."
    fi
    rm -f "$log"
}
