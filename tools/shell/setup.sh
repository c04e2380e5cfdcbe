# Installs what the game needs from the system, and only what is missing, and builds. Sourced by play and test.

# Debian's users don't search the folder in which ldconfig lies.
PATH=$PATH:/usr/sbin:/sbin

say() { printf '%s\n' "$*" >&2; }

has_library() { ldconfig -p 2>/dev/null | grep -F "$1" >/dev/null; }

has_chinese_font() { command -v fc-list >/dev/null && fc-list 2>/dev/null | grep 'Noto Sans CJK SC' >/dev/null; }

# An argument of 1 also installs a virtual display.
install_missing() {
    if [ "$(uname -s)" = Linux ]; then
        local wanted=() library
        for library in libX11.so.6=libx11-6 libGL.so.1=libgl1 libfontconfig.so.1=libfontconfig1 libXrandr.so.2=libxrandr2 \
            libXinerama.so.1=libxinerama1 libXcursor.so.1=libxcursor1 libXi.so.6=libxi6 'libasound.so.2=libasound2t64|libasound2' \
            'libicuuc.so=libicu76|libicu74|libicu72|libicu70' 'libssl.so=libssl3t64|libssl3'; do
            has_library "${library%=*}" || wanted+=("${library#*=}")
        done
        ls /etc/ssl/certs/* >/dev/null 2>&1 || wanted+=(ca-certificates)
        has_chinese_font || wanted+=(fontconfig fonts-noto-cjk)
        command -v curl >/dev/null || find_dotnet || wanted+=(curl)
        if [ "${1:-0}" = 1 ]; then
            command -v Xvfb >/dev/null || wanted+=(xvfb)
            command -v xauth >/dev/null || wanted+=(xauth)
        fi
        if [ ${#wanted[@]} -gt 0 ] && ! install_packages "${wanted[@]}"; then
            say "Please install as root (these are Debian's names): ${wanted[*]}"
            has_library libX11.so.6 && has_library libGL.so.1 || exit 1
        fi
    fi

    find_dotnet && return
    if offers dotnet-sdk-10.0; then install_packages dotnet-sdk-10.0 || true; fi
    find_dotnet || fetch_dotnet
}

offers() { apt-cache policy "$1" 2>/dev/null | grep 'Candidate: [^(]' >/dev/null; }

# Package names differ between releases, so the first one on offer is taken.
install_packages() {
    local root=() packages=() names name
    command -v apt-get >/dev/null || return 1
    if [ "$(id -u)" != 0 ]; then
        command -v sudo >/dev/null || return 1
        root=(sudo)
    fi

    say "Looking for: $*"
    "${root[@]}" apt-get update -qq >&2 || say 'The package lists could not be refreshed; trying with the old ones.'
    for names; do
        for name in ${names//|/ }; do
            if offers "$name"; then packages+=("$name"); continue 2; fi
        done
        say "No package here offers ${names//|/ or }."
    done

    [ ${#packages[@]} -gt 0 ] || return 1
    say "Installing ${packages[*]}. This can take some minutes."
    "${root[@]}" env DEBIAN_FRONTEND=noninteractive apt-get install -y -q --no-install-recommends "${packages[@]}" |
        sed -unE 's/^Get:.* ([^ ]+) [^ ]+ [^ ]+ (\[.*\])$/  fetching \1 \2/p; s/^Setting up ([^ ]+).*/  \1 is ready/p' >&2
}

# Finds a .NET 10 SDK, also outside PATH, and lets what it builds run with it.
find_dotnet() {
    local program root
    for program in dotnet "${DOTNET_ROOT:-}/dotnet" ~/.dotnet/dotnet /usr/{lib,share,local/share}/dotnet/dotnet; do
        root=$("$program" --list-sdks 2>/dev/null | sed -n 's|^10\..* \[\(.*\)/sdk\]$|\1|p' | tail -n 1)
        if [ -n "$root" ]; then export DOTNET_ROOT=$root PATH=$root:$PATH; return; fi
    done
    return 1
}

# Debian has no package of the SDK. The vendor's script needs no root.
fetch_dotnet() {
    say 'Fetching the .NET 10 SDK (about 230 MB) from https://dot.net into ~/.dotnet. This can take some minutes.'
    curl -fsSL https://dot.net/v1/dotnet-install.sh | bash -s -- --channel 10.0 --install-dir ~/.dotnet >/dev/null && find_dotnet && return
    say 'The .NET 10 SDK could not be fetched. Please install it from https://dot.net and start again.'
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

# build() reads the English messages.
export DOTNET_CLI_TELEMETRY_OPTOUT=1 DOTNET_NOLOGO=1 DOTNET_CLI_UI_LANGUAGE=en
