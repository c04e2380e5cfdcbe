# Installs what the game needs from the system, and only what is missing. Sourced by play and test.

say() { printf '%s\n' "$*" >&2; }

has_library() { ldconfig -p 2>/dev/null | grep "$1" >/dev/null; }

has_chinese_font() { command -v fc-list >/dev/null && fc-list 2>/dev/null | grep 'Noto Sans CJK SC' >/dev/null; }

# An argument of 1 also installs a virtual display.
install_missing() {
    [ "$(uname -s)" = Linux ] || { need_dotnet; return; }

    local wanted=()
    has_library 'libX11\.so\.6' || wanted+=(libx11-6)
    has_library 'libGL\.so\.1' || wanted+=(libgl1)
    has_library 'libfontconfig\.so\.1' || wanted+=(libfontconfig1)
    has_library 'libXrandr\.so\.2' || wanted+=(libxrandr2)
    has_library 'libXinerama\.so\.1' || wanted+=(libxinerama1)
    has_library 'libXcursor\.so\.1' || wanted+=(libxcursor1)
    has_library 'libXi\.so\.6' || wanted+=(libxi6)
    has_library 'libasound\.so\.2' || wanted+=('libasound2t64|libasound2')
    has_library 'libicuuc\.so' || wanted+=('libicu76|libicu74|libicu72|libicu70')
    has_chinese_font || wanted+=(fontconfig fonts-noto-cjk)
    command -v dotnet >/dev/null || wanted+=(dotnet-sdk-10.0)
    if [ "${1:-0}" = 1 ]; then
        command -v Xvfb >/dev/null || wanted+=(xvfb)
        command -v xauth >/dev/null || wanted+=(xauth)
    fi
    [ ${#wanted[@]} -gt 0 ] || return 0

    if ! command -v apt-get >/dev/null; then
        say "These are missing and can't be installed from here: ${wanted[*]} (Debian's names). Please install them, then start again."
        command -v dotnet >/dev/null && has_library 'libGL\.so\.1' || exit 1
        return 0
    fi

    local root=()
    if [ "$(id -u)" != 0 ]; then
        command -v sudo >/dev/null || { say "Please install as root: ${wanted[*]}"; exit 1; }
        root=(sudo)
    fi

    say "Looking for: ${wanted[*]}"
    "${root[@]}" apt-get update -qq >&2 || say 'The package lists could not be refreshed; trying with the old ones.'

    # Package names differ between releases, so the first available name is used.
    local packages=() names name found
    for names in "${wanted[@]}"; do
        found=
        for name in ${names//|/ }; do
            if [ -n "$(apt-cache policy "$name" 2>/dev/null | grep 'Candidate: [^(]')" ]; then found=$name; break; fi
        done
        if [ -n "$found" ]; then packages+=("$found"); else say "No package here offers ${names//|/ or }."; fi
    done

    if [ ${#packages[@]} -gt 0 ]; then
        say "Installing ${packages[*]}"
        "${root[@]}" env DEBIAN_FRONTEND=noninteractive apt-get install -y -qq --no-install-recommends "${packages[@]}" >/dev/null ||
            { say 'The installation failed. Please run it by hand to see why.'; exit 1; }
    fi
    need_dotnet
}

need_dotnet() {
    command -v dotnet >/dev/null && return
    say 'The .NET 10 SDK is missing. Please install it from https://dot.net and start again.'
    exit 1
}

# Runs a command on the current display, or else on a virtual one.
on_display() {
    if [ "$(uname -s)" != Linux ] || { [ -n "${DISPLAY:-}" ] && [ -z "${OWN_DISPLAY:-}" ]; }; then
        "$@"
    else
        xvfb-run -a -s '-screen 0 1920x1920x24' "$@"
    fi
}

export DOTNET_CLI_TELEMETRY_OPTOUT=1 DOTNET_NOLOGO=1
