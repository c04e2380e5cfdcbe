# Installs what the game needs from the system, and only what is missing, and builds. Sourced by play and test.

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
        say "Installing ${packages[*]}. This can take some minutes."
        "${root[@]}" env DEBIAN_FRONTEND=noninteractive apt-get install -y -q --no-install-recommends "${packages[@]}" |
            sed -unE 's/^Get:.* ([^ ]+) [^ ]+ [^ ]+ (\[.*\])$/  fetching \1 \2/p; s/^Setting up ([^ ]+).*/  \1 is ready/p' >&2 ||
            { say 'The installation failed. Please run it by hand to see why.'; exit 1; }
    fi
    need_dotnet
}

need_dotnet() {
    command -v dotnet >/dev/null && return
    say 'The .NET 10 SDK is missing. Please install it from https://dot.net and start again.'
    exit 1
}

# Builds a project. The first time takes minutes, so it tells how far it is.
build() {
    if [ -e "$folder/out/content/.stamps/built" ]; then
        dotnet build "$1" -c Release -v quiet -clp:NoSummary >&2
        return
    fi
    say 'Building for the first time. This takes a few minutes.'
    dotnet build "$1" -c Release -v minimal -clp:NoSummary | while IFS= read -r line; do
        case "$line" in
            *'Determining projects'*) say '  fetching the libraries' ;;
            *error* | *warning*) say "$line" ;;
            *'PatchMarker -> '*) say '  building the game' ;;
            *'ContentBuilder -> '*) say '  drawing the pictures and composing the sounds, which takes longest' ;;
            *'Engine -> '*) say '  the engine is ready' ;;
            *'Client -> '*) say '  the game is ready' ;;
            *'Content: '*) say '  the pictures and sounds are ready' ;;
        esac
    done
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
