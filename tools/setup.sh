# Read by play and test: makes sure that the machine has what the game needs. Call need_dotnet, and need_packages with
# the names of Debian packages; other systems bring these things with their desktop.

fail() {
    echo "$*" >&2
    exit 1
}

need_dotnet() {
    export DOTNET_CLI_TELEMETRY_OPTOUT=1 DOTNET_NOLOGO=1
    command -v dotnet >/dev/null || fail "The .NET SDK 10 is missing. Install it, then try again."
    dotnet --list-sdks | grep -qE '^[1-9][0-9]+\.' || fail "The .NET SDK here is too old: $(dotnet --version). Install version 10."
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
