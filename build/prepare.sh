# Sourced by ./play, ./serve, ./gallery and ./check: makes sure that the machine has what they need.

# Containers like to set these for themselves, and the build would take them for its own.
unset VERSION PLATFORM

# For whoever builds.
prepare_build() {
    need_dotnet && need_folder && need_home
}

need_dotnet() {
    if ! command -v dotnet >/dev/null; then
        echo "Please install the .NET 10 SDK first: https://dotnet.microsoft.com/download" >&2
        return 1
    fi
    # The programs that a program starts look for the runtime there. "dotnet" may be a link or a script, so it is asked itself.
    export DOTNET_ROOT=${DOTNET_ROOT:-$(dotnet --list-runtimes | sed -n 's|^Microsoft.NETCore.App .*\[\(.*\)/shared/.*|\1|p' | tail -1)}
}

need_home() {
    [ ! -w "${HOME:-}" ] || return 0
    echo "Your home folder, where the game keeps your team, can't be written to. Please name another one: HOME=/FULL/PATH $0" >&2
    return 1
}

need_folder() {
    local foreign
    foreign=$(find */ -type d ! -writable -print -quit 2>/dev/null) || true
    [ -n "$foreign" ] || return 0
    echo "$foreign can't be written to: perhaps root has built the game. Make it yours again: sudo chown -R $(id -u) '$PWD'" >&2
    return 1
}

# alone COMMAND...: two builds would write the same files, so the second one waits.
alone() {
    if command -v flock >/dev/null; then flock -o build/prepare.sh "$@"; else "$@"; fi
}

need_libraries() { # need_libraries LIBRARY:PACKAGE...
    local known missing=()
    known=$(/sbin/ldconfig -p 2>/dev/null)
    for pair in "$@"; do
        grep -q "${pair%%:*}" <<<"$known" || missing+=("${pair##*:}")
    done
    printf '%s\n' "${missing[@]}"
}

# The window library loads each of them by itself, and does without a word what is left without one. The second library for sound
# serves machines without a sound server. Its own package has another name on each system: the one that brings it along has not.
missing_packages() {
    {
        need_libraries libGL.so.1:libgl1 libEGL.so.1:libegl1 libOpenGL.so.0:libopengl0 \
            libX11.so.6:libx11-6 libXext.so.6:libxext6 libXcursor.so.1:libxcursor1 libXi.so.6:libxi6 libXfixes.so.3:libxfixes3 \
            libXrandr.so.2:libxrandr2 libXss.so.1:libxss1 \
            libwayland-cursor.so.0:libwayland-cursor0 libwayland-egl.so.1:libwayland-egl1 libxkbcommon.so.0:libxkbcommon0 \
            libdbus-1.so.3:libdbus-1-3 libpulse.so.0:libpulse0 libasound.so.2:libasound2-dev
        ls /usr/lib/*/dri/swrast_dri.so >/dev/null 2>&1 || ls /usr/lib/*/libgallium* >/dev/null 2>&1 || echo libgl1-mesa-dri
    } | sort -u | xargs
}

# A fresh system updates itself in its first minutes, and lets nobody else install meanwhile.
patient_apt() { # patient_apt ARGUMENT...: as for apt-get
    local root=() said
    [ "$(id -u)" = 0 ] || root=(sudo -n)
    for attempt in {1..60}; do
        said=$("${root[@]}" env LC_ALL=C DEBIAN_FRONTEND=noninteractive apt-get -qq "$@" 2>&1 >/dev/null) && return
        grep -q "Could not get lock" <<<"$said" || break
        [ "$attempt" != 1 ] || echo "Waiting until the system has updated itself: up to five minutes."
        sleep 5
    done
    echo "$said" >&2
    return 1
}

# For whoever opens a window.
prepare_machine() {
    prepare_build || return
    [ "$(uname -s)" = Linux ] || return 0
    command -v apt-get >/dev/null || return 0

    local missing
    missing=$(missing_packages)
    [ -n "$missing" ] || return 0
    if [ "$(id -u)" = 0 ] || sudo -n true 2>/dev/null; then
        echo "Installing what the game's window needs: $missing"
        # Another vendor's source may be dead: that keeps nobody from the system's own packages.
        patient_apt update || true
        patient_apt install -y --no-install-recommends $missing && return
    fi
    echo "Please install these packages first: sudo apt-get update && sudo apt-get install $missing" >&2
    return 1
}
