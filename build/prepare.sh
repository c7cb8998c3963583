# Sourced by ./play, ./serve, ./gallery and ./check: makes sure that the machine has what they need.

need_dotnet() {
    command -v dotnet >/dev/null && return
    echo "Please install the .NET 10 SDK first: https://dotnet.microsoft.com/download" >&2
    return 1
}

need_commands() { # need_commands COMMAND:PACKAGE...
    local missing=()
    for pair in "$@"; do
        command -v "${pair%%:*}" >/dev/null || missing+=("${pair##*:}")
    done
    printf '%s\n' "${missing[@]}"
}

need_libraries() { # need_libraries LIBRARY:PACKAGE...
    local known missing=()
    known=$(/sbin/ldconfig -p 2>/dev/null)
    for pair in "$@"; do
        grep -q "${pair%%:*}" <<<"$known" || missing+=("${pair##*:}")
    done
    printf '%s\n' "${missing[@]}"
}

needs_virtual_screen() { [ "$(uname -s)" = Linux ] && [ -z "${DISPLAY:-}${WAYLAND_DISPLAY:-}" ]; }

# For whoever opens a window.
prepare_machine() {
    need_dotnet || return
    [ "$(uname -s)" = Linux ] || return 0
    command -v apt-get >/dev/null || return 0

    local sound=libasound2
    apt-cache show libasound2t64 >/dev/null 2>&1 && sound=libasound2t64
    local missing
    missing=$({
        ! needs_virtual_screen || need_commands Xvfb:xvfb xvfb-run:xvfb xauth:xauth
        need_libraries libGL.so.1:libgl1 libGLX_mesa.so.0:libglx-mesa0 libX11.so.6:libx11-6 \
            libXcursor.so.1:libxcursor1 libXi.so.6:libxi6 libXrandr.so.2:libxrandr2 \
            libXinerama.so.1:libxinerama1 "libasound.so.2:$sound"
        ls /usr/lib/*/dri/swrast_dri.so >/dev/null 2>&1 || ls /usr/lib/*/libgallium* >/dev/null 2>&1 || echo libgl1-mesa-dri
    } | sort -u | xargs)
    [ -n "$missing" ] || return 0

    local root=()
    [ "$(id -u)" = 0 ] || root=(sudo -n)
    if [ "$(id -u)" = 0 ] || sudo -n true 2>/dev/null; then
        echo "Installing what the game's window needs: $missing"
        "${root[@]}" apt-get update -qq &&
            "${root[@]}" env DEBIAN_FRONTEND=noninteractive apt-get install -y -qq --no-install-recommends $missing >/dev/null &&
            return 0
    fi
    echo "Please install these packages first: sudo apt-get install $missing" >&2
    return 1
}

# Runs a command on the user's display, or on a virtual one where there is none.
with_display() {
    if needs_virtual_screen; then
        echo "No display found: using a virtual screen."
        LIBGL_ALWAYS_SOFTWARE=1 xvfb-run -a -s "-screen 0 1600x1000x24" "$@"
    else
        "$@"
    fi
}

# run_program FILE ARGUMENT...: starts a built program in a window.
run_program() {
    # Not by "dotnet run", which thinks for a second first. The programs that it starts look for the runtime there.
    export DOTNET_ROOT=${DOTNET_ROOT:-$(dirname "$(readlink -f "$(command -v dotnet)")")}
    with_display dotnet "$@"
}
