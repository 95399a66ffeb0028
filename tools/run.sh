# What the commands share. They work from any folder.
set -euo pipefail
root=$(cd "$(dirname "${BASH_SOURCE[0]}")/.." && pwd)

# --help shows what stands at the head of the command.
case ${1:-} in -h | --help) sed -n '2,/^[^#]/s/^# \{0,1\}//p' "$0"; exit ;; esac

# The tools of .NET need no language data for what we do, and a bare Debian has none.
export DOTNET_SYSTEM_GLOBALIZATION_INVARIANT=1 DOTNET_NOLOGO=1 DOTNET_CLI_TELEMETRY_OPTOUT=1

if ! dotnet --list-sdks 2>/dev/null | grep -q '^10\.'; then
    echo "Install the .NET 10 SDK first." >&2
    exit 1
fi

# Builds a project, unless nothing has changed since the last time. Of two commands at once the second waits for the first.
build() { # PROJECT
    local stamp="$root/out/built-$(basename "$1")"
    exec 9>"$root/out/lock"
    ! command -v flock >/dev/null || flock 9
    if [ -e "$stamp" ] && [ -e "$root/$1/bin/Release" ] &&
        [ -z "$(find "$root/src" "$root/tests" "$root"/Directory.* \( -name bin -o -name obj \) -prune -o -newer "$stamp" -print -quit)" ]; then exec 9>&-; return; fi
    [ -e "$stamp" ] || echo "The first build takes a minute…" >&2
    touch "$stamp.new"
    dotnet build "$root/$1" -c Release -v quiet -nologo --tl:off >"$root/out/build.log" 2>&1 9>&- || {
        grep -E 'error|warn' "$root/out/build.log" | sort -u >&2 || cat "$root/out/build.log" >&2
        exit 1
    }
    mv "$stamp.new" "$stamp"
    exec 9>&-
}

# Installs the named Debian packages where it may, and else says what to install.
need() {
    command -v dpkg-query >/dev/null || return 0
    local missing=() package
    for package; do
        dpkg-query -W -f='${Status}' "$package" 2>/dev/null | grep -q 'ok installed' || missing+=("$package")
    done
    [ ${#missing[@]} -gt 0 ] || return 0
    echo "Installing ${missing[*]}…" >&2
    local apt=(apt-get -o DPkg::Lock::Timeout=60) # the system may be busy with its own updates
    [ "$(id -u)" = 0 ] || apt=(sudo -n "${apt[@]}")
    if "${apt[@]}" install -y "${missing[@]}" >"$root/out/install.log" 2>&1; then return 0; fi
    for _ in {1..12}; do
        if "${apt[@]}" update >"$root/out/install.log" 2>&1 && "${apt[@]}" install -y "${missing[@]}" >>"$root/out/install.log" 2>&1; then return 0; fi
        grep -q 'Could not get lock' "$root/out/install.log" || break
        sleep 5
    done
    echo "Install these first: sudo apt-get install ${missing[*]}" >&2
    exit 1
}

# Builds a program and runs it in a window; where there is no display, in one that only the program sees.
show() { # PROJECT [ARGUMENTS]
    local project=$1 screen=()
    shift
    [ "$(uname)" != Linux ] || need libgl1 libgl1-mesa-dri libx11-6 libxcursor1 libxi6 libxinerama1 libxrandr2
    if [ "$(uname)" = Linux ] && [ -z "${DISPLAY:-}" ]; then
        need xvfb xauth
        screen=(xvfb-run -a -s "-screen 0 1280x720x24")
    fi
    build "$project"
    "${screen[@]}" dotnet "$root/$project/bin/Release/net10.0/$(basename "$project").dll" "$@"
}

mkdir -p "$root/out"
